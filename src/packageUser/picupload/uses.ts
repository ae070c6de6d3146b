import * as api from './api'
import type { Picture } from './api'

/** A group of pictures. */
export interface Slot {
  label?: string
  /** The most pictures that it takes. */
  most: number
  /** The type that a new picture gets. */
  type?: string
  holds: (picture: Picture) => boolean
}

interface Use {
  /** The folder in which they are stored. */
  box: string
  slots: Slot[]
  load?: (id: string) => Promise<Picture[]>
  /** May give a text to show. */
  save?: (pictures: Picture[], id: string) => Promise<unknown>
  /** True: a deleted picture is gone at once, not only when the page is saved. */
  erases?: boolean
  /** True: the page can be saved without pictures, which deletes the stored ones. */
  clears?: boolean
  /** The fields to write into the page below. With it the page closes after saving. */
  handsBack?: (pictures: Picture[]) => Record<string, unknown>
  notes?: string[]
}

const all = () => true
const rohs = '4'
const properties = '17'
const isOf = (type: string) => (picture: Picture) => String(picture.type) === type

/** The uses of the page, by the `flag` with which it is opened. */
export const uses: Record<string, Use | undefined> = {
  /** A batch of idle stock. */
  4: { box: 'dzl', slots: [{ most: 3, holds: all }], load: api.getBatchPictures, save: api.saveBatchPictures, erases: true },
  /** An order's invoice. */
  6: {
    box: 'gxsl',
    slots: [{ most: 1, holds: all }],
    handsBack: ([picture]) => ({ fileUrl: picture!.url, loadPic: true, pjList: [] }),
    notes: [
      '上传增值税专用开票资料，资料中需包含以下信息：',
      '1.开票资料：发票抬头、纳税人识别号、开户银行、银行账号、公司地址、公司电话',
      '2.发票收件人信息：收件人、手机号、发票收件地址',
      '微信付款仅支持开普通发票，如有任何问题，请联系客户经理。',
    ],
  },
  /** The test reports of an offer of recycled plastic. */
  7: {
    box: 'jcbg',
    slots: [
      { label: 'ROHS', most: 1, type: rohs, holds: isOf(rohs) },
      { label: '物性检测报告', most: 1, type: properties, holds: isOf(properties) },
      { label: '其他检测报告', most: 1, type: '18', holds: picture => !isOf(rohs)(picture) && !isOf(properties)(picture) },
    ],
    load: api.getTestReports,
    save: api.saveTestReports,
    clears: true,
    handsBack: () => ({}),
  },
}
