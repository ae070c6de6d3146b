/** The public films: lists by category and keyword, and the page of a film. */
import { readFileSync } from 'node:fs'
import type { VideoRecord } from '../../src/component/article/videos'
import type { LiveRecord, VideoType } from '../../src/pages/videoPage/api'
import type { Showcase } from '../../src/packageVideo/qyVideo/api'
import { gateway, matching, paged, Refusal, servlet } from '../core'
import { daysAgo, isVisited, suppliers, tradeNames } from '../materials'
import { pictureOf } from '../pictures'
import { sendRange } from '../ranges'
import { webPages } from '../webPages'
import { broadcasts } from './broadcasts'
import { companyFilm } from './ownVideos'
import { videos as visitFilms } from './visits'

interface Film extends Required<VideoRecord> { type: string, viewCount: number }

const types: VideoType[] = [
  { id: 1, name: '探店探厂', priority: 1, type: '1' },
  { id: 2, name: '原料知识', priority: 2, type: '2' },
  { id: 3, name: '加工工艺', priority: 3, type: '3' },
  { id: 5, name: '改性配方', priority: 4, type: '5' },
  { id: 8, name: '行情解读', priority: 5, type: '8' },
]

const fileOf = (at: number) => `/mobile/m/video/${at % 2 ? 'moulding' : 'extruder'}.webm`
webPages.get('/m/video/:name{(extruder|moulding|pellets).webm}', context =>
  sendRange(context, readFileSync(new URL(`../${context.req.param('name')}`, import.meta.url)), { 'content-type': 'video/webm' }))

/** The two cover pictures: pellets from an extruder, and parts from a mould. `hue` is their colour. */
const scenes = [
  (hue: number) => `<rect width="480" height="270" fill="#dfeaf3"/><rect y="236" width="480" height="34" fill="#9fb0c0"/><path d="M38 60h52l-14 46H52z" fill="#2598df"/><rect x="20" y="106" width="132" height="44" rx="6" fill="#41566b"/><rect x="30" y="150" width="110" height="86" fill="#566d84"/><rect x="172" y="124" width="176" height="62" rx="4" fill="#7cc4ec"/><path d="M152 118l212 14M152 126l212 14M152 134l212 14" stroke="hsl(${hue} 65% 52%)" stroke-width="4"/><rect x="172" y="142" width="176" height="44" fill="#59b1e2" opacity=".6"/><path d="M180 186h10v50h-10zM330 186h10v50h-10z" fill="#566d84"/><rect x="362" y="112" width="70" height="52" rx="6" fill="#41566b"/><circle cx="397" cy="138" r="16" fill="#c7d3e0"/><path d="M380 236q38-44 80 0z" fill="hsl(${hue} 65% 52%)"/><path d="M414 164v44" stroke="hsl(${hue} 65% 52%)" stroke-width="7" stroke-dasharray="6 5"/>`,
  (hue: number) => `<rect width="480" height="270" fill="#eaf1f6"/><rect y="226" width="480" height="44" fill="#aebdcb"/><rect y="218" width="480" height="10" fill="#41566b"/><rect x="90" y="24" width="300" height="16" rx="5" fill="#41566b"/><rect x="120" y="48" width="72" height="112" rx="5" fill="#2598df"/><rect x="288" y="48" width="72" height="112" rx="5" fill="#1b78b3"/>${[[240, 118], [60, 192], [150, 192], [330, 192], [420, 192]].map(([x, y]) => `<path transform="translate(${x} ${y})" d="M-24-26h48l-8 52h-32z" fill="hsl(${hue} 58% 42%)"/>`).join('')}`,
]
const stillOf = (at: number, hue: number) => `/mobile/m/video/still/${at % scenes.length}/${hue % 360}`
webPages.get('/m/video/still/:scene/:hue', (context) => {
  const body = scenes[Number(context.req.param('scene'))]?.(Number(context.req.param('hue')))
  const picture = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 480 270" width="480" height="270">${body}</svg>`
  return body ? context.body(picture, 200, { 'content-type': 'image/svg+xml', 'cache-control': 'max-age=3600' }) : context.notFound()
})

const visits = suppliers.filter(({ userId }) => isVisited(userId)).flatMap(company => visitFilms(company, '探店').map(({ id, fileName, occurDate }, at): Film => ({
  id,
  videoName: fileName,
  coverPicture: stillOf(at, Number(id) * 47),
  companyName: company.supplierName,
  viewCount: Number(id) * 37 % 9000,
  videoUrl: fileOf(at),
  dateTime: `${occurDate} 10:00:00`,
  userId: company.userId,
  type: '1',
})))

const subjects: [type: string, titles: string[]][] = [
  ['2', ['三分钟认识 ', '怎么看懂物性表：', '常见牌号怎么选：']],
  ['3', ['注塑常见缺陷与对策：', '双螺杆挤出造粒：', '干燥温度和时间：']],
  ['5', ['增韧配方要点：', '阻燃体系怎么搭：']],
  ['8', ['本周行情解读：']],
]
const lessons = subjects.flatMap(([type, titles]) => titles.flatMap((title, nth) => tradeNames.slice(0, 9).map(({ name }, at): Film => {
  const id = 800 + Number(type) * 50 + nth * 12 + at
  const company = suppliers[id % suppliers.length]!
  const file = type === '3' ? nth + 1 : at % 2
  return {
    id,
    videoName: `${title}${name}`,
    coverPicture: stillOf(file, id * 47),
    companyName: company.supplierName,
    viewCount: id * 7919 % 16000,
    videoUrl: fileOf(file),
    dateTime: `${daysAgo(id % 90)} 15:30:00`,
    userId: company.userId,
    type,
  }
})))
const films = [...lessons, ...visits].sort((a, b) => b.dateTime.localeCompare(a.dateTime))

const mostSeen = (among: Film[], count: number) => [...among].sort((a, b) => b.viewCount - a.viewCount).slice(0, count)

const root = '/portal/tencentvideo'
gateway.get('/portal/videoType/getList', () => types)
gateway.get(`${root}/getVideoPage`, () => ({ hotRecommend: mostSeen(films, 12) }))
gateway.get(`${root}/getLabeld`, () => ['PP', '注塑', '行情解读', 'PC', '阻燃', '造粒', 'ABS', '物性表'])
gateway.post(`${root}/getSearchPage`, ({ body: { type, keyword, ...page } }) => {
  const among = films.filter(film => !Number(type) || film.type === type)
  return paged(matching(among, keyword, 'videoName', 'companyName'), page)
})
gateway.get(`${root}/getVideoPlay/:id`, (asked) => {
  const film = films.find(({ id }) => String(id) === asked.param('id')) ?? companyFilm(asked.param('id'))
  if (!film) throw new Refusal(500, '视频不存在或已下架')
  film.viewCount++
  return { ...film, hotRecommend: mostSeen(films.filter(({ id, type }) => id !== film.id && type === film.type), 8) }
})

servlet(36021, ({ page, limit }) => ({
  data: paged(visits, { currentPage: page, size: limit }).records.map(({ coverPicture, videoUrl }): Showcase => ({ imageurl: coverPicture, fileurl: videoUrl })),
}))

const live = '/portal/liveStreaming'
const broadcast = (about: string, liveStatus: number, inDays: number, clips: Film[] = []): LiveRecord => ({
  liveStatus,
  subject: `${about}：行情、用料与采购`,
  introduce: `资深分析师与企业技术负责人一起谈 ${about}，现场答疑。`,
  mobilePic: pictureOf(about),
  startTime: `${daysAgo(-inDays)} 14:30:00`,
  endTime: `${daysAgo(-inDays)} 16:00:00`,
  wechatUrl: `live${inDays + 1000}`,
  androidUrl: 'gh_lanhelive001',
  tencentVideoListVOList: clips,
})
/** The broadcasts with a sign-up in the app; they stay in the list until they are over. */
const inTheApp = () => broadcasts.filter(({ endTime }) => new Date(`${endTime}+08:00`) > new Date()).map(({ id, room, pic, ...row }): LiveRecord => ({
  ...broadcast('', new Date(`${row.startTime}+08:00`) > new Date() ? 0 : 1, 0),
  ...row,
  introduce: row.introduce ?? '',
  mobilePic: pic,
  androidUrl: `/packageVideo/liveBroadcast/liveBroadcast?id=${id}&liveid=${room}`,
}))
gateway.post(`${live}/getRightOffBroadcast`, () => [broadcast('光伏胶膜', 1, 0), ...inTheApp()])
const ended = tradeNames.slice(0, 23).map(({ name }, at) => broadcast(`${name} 专场`, 2, -7 * (at + 1), matching(lessons, name, 'videoName').slice(0, [3, 1, 0][at % 3])))
gateway.post(`${live}/getBroadcastEnd`, ({ body }) => paged(ended, body))
