/** Members' films, and the companies or listings that show them. */
import { randomUUID } from 'node:crypto'
import { getMimeType } from 'hono/utils/mime'
import type { FilmTag, MemberVideo } from '../../src/packageVideo/api/memberVideos'
import type { StoredFilm } from '../../src/platform/filmStore'
import { idleStock, modifiedPlastics } from '../catalogue'
import { Refusal, servlet, signedIn, unsealed } from '../core'
import { daysAgo } from '../materials'
import { isApproved, type Member, memberById } from '../members'
import { pictureOf } from '../pictures'
import { keep } from '../storage'
import { webPages } from '../webPages'

interface Film extends MemberVideo { owner: number, storedAt?: number }
const seeded = (owner: number, names: string[]): Film[] => names.map((fileName, at) => ({
  owner,
  fileId: `film-${owner}-${at + 1}`,
  fileUrl: '/mobile/m/video/pellets.webm',
  imageUrl: pictureOf(fileName),
  fileName,
  reviewStatus: at === 2 ? 'FAIL' : 'SUCCESS',
}))
let films = [...seeded(102, ['工厂全景', '挤出造粒线', '样品检测']), ...seeded(101, ['仓库实拍'])]

const reviewTakes = 20_000
/** The film as its owner sees it. A new one passes its review after a while. */
const shown = ({ owner: _, storedAt, ...film }: Film): MemberVideo =>
  ({ ...film, reviewStatus: storedAt && Date.now() - storedAt > reviewTakes ? 'SUCCESS' : film.reviewStatus })

/** The film that is shown for a company ("1:" and the member's id), a modified plastic ("2:" …) or idle stock ("3:" …). */
const setFor = new Map([['1:102', 'film-102-1']])
const filmOf = (place: string) => films.find(({ fileId }) => fileId === setFor.get(place))

/** The film in a company's shop, once it has passed its review. */
export function shopFilm(company: number) {
  const film = filmOf(`1:${company}`)
  return film && shown(film).reviewStatus === 'SUCCESS' ? film : undefined
}
/** A member's film, as the public pages show it. */
export function companyFilm(fileId: string) {
  const film = films.find(film => film.fileId === fileId)
  const owner = memberById(film?.owner)
  if (!film || !owner) return
  return { id: fileId, videoName: film.fileName, coverPicture: film.imageUrl, companyName: owner.company, viewCount: 0, videoUrl: film.fileUrl, dateTime: daysAgo(0), userId: owner.id, type: '' }
}

const ownFilm = (member: Member, fileId?: string) => {
  const film = films.find(film => film.fileId === fileId && film.owner === member.id)
  if (!film) throw new Refusal(0, '视频不存在')
  return film
}
/** The key for `setFor`; refuses a company or listing that isn't the member's. */
function ownPlace(member: Member, kind: string, id: string) {
  const listings = { 2: modifiedPlastics, 3: idleStock }[kind]
  const owner = listings ? listings.rows.find(row => row.id === Number(id))?.userId : Number(id)
  if (owner !== member.id) throw new Refusal(0, '记录不存在')
  return `${kind}:${id}`
}

servlet(724, (_, member) => films.filter(({ owner }) => owner === signedIn(member).id).map(shown))
servlet(725, ({ gx_id }) => [filmOf(`2:${gx_id}`)].flatMap(film => film ? [shown(film)] : []))
servlet(671, ({ sign }) => {
  const { com_id } = unsealed(sign)
  const film = filmOf(`1:${com_id}`)
  return film ? shown(film) : null
})
servlet(726, ({ fid = '', fileId, v_type = '' }, member) => {
  const me = signedIn(member)
  const film = ownFilm(me, fileId)
  if (film.reviewStatus === 'FAIL') throw new Refusal(0, '该视频未通过审核，不能设置')
  setFor.set(ownPlace(me, v_type, fid), film.fileId)
  return { success: '1', desc: '设置成功' }
})
servlet(681, ({ fileId }, member) => {
  const gone = ownFilm(signedIn(member), fileId)
  films = films.filter(film => film !== gone)
  return { success: '1', desc: '删除成功' }
})
servlet(683, () => ({
  success: '1',
  desc: '',
  data_label: ['工厂实拍', '产品展示', '生产工艺', '检测认证', '仓储物流', '应用案例', '技术讲解', '展会现场', '企业文化', '客户见证', '新品发布', '行业资讯'].map((name): FilmTag => ({ name, selected: false })),
}))

/** By signature: who may upload one film, and where it will be shown. A film for the library has no `place`. */
const leaves = new Map<string, { owner: number, place?: string }>()
servlet(680, ({ vtype, gx_id = '', label }, member) => {
  const me = signedIn(member)
  if (!isApproved(me)) throw new Refusal(0, '企业资料暂未审核')
  const signature = randomUUID()
  leaves.set(signature, { owner: me.id, place: label === undefined ? ownPlace(me, vtype === '2' ? '2' : '1', gx_id || String(me.id)) : undefined })
  return { signature }
})

webPages.post('/films', async (context) => {
  const { file, fileName, signature } = await context.req.parseBody()
  const leave = leaves.get(String(signature))
  if (!leave || !(file instanceof File)) return context.text('上传凭证无效', 403)
  leaves.delete(String(signature))
  const fileId = randomUUID()
  const type = /\.\w+$/.exec(file.name)?.[0] ?? `.${file.type.split('/')[1] ?? 'mp4'}`
  const key = `films/${fileId}${getMimeType(type)?.startsWith('video/') ? type : '.mp4'}`
  keep(key, await file.arrayBuffer())
  const name = String(fileName || '') || '未命名视频'
  films.unshift({ owner: leave.owner, fileId, fileUrl: `/files/${key}`, imageUrl: pictureOf(name), fileName: name, reviewStatus: 'REVIEWING', storedAt: Date.now() })
  if (leave.place) setFor.set(leave.place, fileId)
  return context.json({ fileId, videoUrl: `/files/${key}`, videoName: String(fileName || '') } satisfies StoredFilm)
})
