import { expect, it } from 'vitest'
import { productShare } from './productShare'

const product = { id: 1, eid: 'e7', userId: 5001, tradeName: 'PP', manufacturerName: '岚海石化', modelName: 'L30' }

it.each([
  [0, { pics: ['a.png', 'b.png'] }, '/packageHysj/detail2/detail2?id=e7&typeId=0&com_id=5001', 'a.png'],
  [1, { picture: ['a.png'] }, '/packageGxsl/detail/detail?id=e7&kind=1', 'a.png'],
  [3, { productPicture: [] }, '/packageSlzj/zjDetailNew/zjDetailNew?id=e7', ''],
  [4, {}, '/packageSlzj/smlDetail/smlDetail?id=e7', ''],
] as const)('shares a product of kind %i', (type, pictures, path, picture) => {
  expect(productShare({ ...product, ...pictures } as typeof product, type, 1, 'gh_1')).toEqual({
    shareUrl: path, appPath: path, appWebUrl: path, shareTitle: 'PP 岚海石化 L30', shareContent: '', shareImg: picture, appId: 'gh_1',
  })
})
