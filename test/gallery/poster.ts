/*
 * Describes one sample board and hands it to PosterSheet's show method when the step runs; nothing
 * is passed as props.
 */
import type { Board } from '@/component/poster/board'
import PosterSheet from '@/component/poster/PosterSheet.vue'
import { inStates, type Show } from './show'

/**
 * Positions add up inside 600 by 400: the right picture ends at 418 + 128 = 546 across and 250 +
 * 128 = 378 down. The other picture's path leads nowhere, to show drawing with a picture that
 * can't load.
 */
const board: Board = {
  width: 600,
  height: 400,
  radius: 20,
  parts: [
    { x: 30, y: 30, width: 540, height: 200, radius: 10, color: '#eff9ff' },
    { x: 50, y: 60, text: '岚海新材料（苏州）有限公司，供应改性 PA66、PC/ABS 和 PBT', size: 32, color: '#333333', width: 500, lines: 2 },
    { x: 150, y: 300, text: '扫一扫', size: 28, color: '#666666', centred: true },
    { x: 418, y: 250, width: 128, height: 128, picture: '/static/images/qrcode.jpg' },
    { x: 250, y: 250, width: 128, height: 128, picture: '/nowhere/missing.png' },
  ],
}

export const poster: Show[] = inStates(PosterSheet, '海报', { '': {} }, { steps: { 绘制: (_, poster) => poster.show(board) } })
