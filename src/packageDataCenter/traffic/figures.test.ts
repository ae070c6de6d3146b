import { expect, it } from 'vitest'
import { dayRows, latest, provinceColour, sumOf, visitText } from './figures'

it.each([
  [0, '2024-03-31', '2024-03-01'],
  [1, '2024-03-31', '2024-01-01'],
  [0, '2024-03-01', '2024-01-31'],
])('button %i on %s begins with %s', (at, endTime, startTime) => {
  expect(latest(at, new Date(`${endTime}T00:30`))).toEqual({ startTime, endTime })
})

it.each([[101, '#4473f1'], [100, '#7397f3'], [21, '#e0e8fc'], [20, '#e8e8e8'], [0, '#e8e8e8']])('%i views are %s', (views, colour) => {
  expect(provinceColour(views)).toBe(colour)
})

it.each([
  [{ productType: 0, productName: 'PP H110' }, '广东地区访客查看了您的 「原料」「PP H110」信息'],
  [{ productType: 5, productName: '' }, '广东地区访客查看了您的 「网站」信息'],
  [{ productType: 9 }, '广东地区访客查看了您的 「视频」信息'],
])('tells of the visit %j', (visit, text) => {
  expect(visitText({ dateTime: '', ipProvinceName: '广东', ...visit })).toBe(text)
})

it('shows days as they were sent, the last one first', () => {
  const days = [{ dateTime: '03-01', pv: '12', uv: 3, pVLinkRelative: -3, uVLinkRelative: 0 }, { dateTime: '03-02', pv: 8, uv: null, pVLinkRelative: '2.5', uVLinkRelative: null }]
  expect(dayRows(days)).toMatchObject([
    { dateTime: '03-02', uv: '', pVLinkRelative: '2.5', cls: { pVLinkRelative: 'up', uVLinkRelative: '' } },
    { dateTime: '03-01', pVLinkRelative: '-3', uVLinkRelative: '0', cls: { pVLinkRelative: 'down', uVLinkRelative: '' } },
  ])
  expect(sumOf(days.map(({ pv }) => pv))).toBe(20)
  expect(sumOf([null, undefined, ''])).toBe(0)
})
