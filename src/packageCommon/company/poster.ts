import type { Board } from '@/component/poster/board'
import { img_host } from '@/core/endpointBases'

/** The poster with a shop's QR code. Its background picture is wider than the poster. */
export function shopPoster(comName: string, qrcode: string, width: number): Board {
  const line = (text: string, size: number, y: number, color: string) =>
    ({ text, x: width / 2, y: y * width - size * width * 0.88, size: size * width, color, centred: true as const })
  return {
    width,
    height: 1.8 * width,
    parts: [
      { picture: `${img_host}/images/mobilebg.jpg`, x: 0, y: 0, width: 1.6 * width, height: 1.8 * width },
      { ...line(comName, 0.058, 0.3, '#000000'), width: 0.9 * width, lines: 1 },
      { picture: qrcode, x: 0.27 * width, y: 0.64 * width, width: 0.46 * width, height: 0.4 * width },
      line('专属小程序码', 0.042, 1.3, '#353535'),
      line('长按二维码识别进入小程序', 0.038, 1.4, '#888888'),
    ],
  }
}
