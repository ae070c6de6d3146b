import readSheets from 'read-excel-file/node'
import { describe, expect, it } from 'vitest'
import { fileName, offerOf, sheetRows } from './exportPrices'
import { workbook } from './workbook'

describe('the spreadsheet of a price history', () => {
  it('is read back with its numbers as numbers', async () => {
    const rows = sheetRows([
      { dateTime: '2024-05-06 00:00:00', price: '12000.00', amountOfIncrease: -30, changepercent: -0.25, pv: '', yesterdayPrice: 12030.5 },
      { dateTime: '2024-05-07', price: '停报 <A&B>', amountOfIncrease: null, changepercent: '--' },
      { dateTime: '2024-05-06', price: 1 },
      { price: 2 },
    ])
    const [sheet] = await readSheets(Buffer.from(workbook('历史参考价', rows)))
    expect(sheet).toEqual({
      sheet: '历史参考价',
      data: [
        ['日期', '价格(元/吨)', '涨跌值', '涨跌幅', '关注度', '昨日价格'],
        ['2024-05-07', '停报 <A&B>', null, '--', null, null],
        ['2024-05-06', 12000, -30, '-0.25%', null, 12030.5],
      ],
    })
  })

  it('is named after the city and the grade', () => {
    expect(fileName('上海', 'PP 1100N')).toBe('（上海）PP 1100N历史价格表.xlsx')
    expect(fileName('', 'PA6/66')).toBe('PA666历史价格表.xlsx')
  })
})

it.each([
  [{}, 3, '当前账号暂无历史价格数据下载权限'],
  [{ total: 20, surplus: '3' }, 'file', 'VIP专享下载额度：今日剩余3/20次'],
  [{ permission: 1, surplus: 2 }, 'file', '试用专享下载额度：今日剩余2/20次'],
  [{ permission: 1, total: 0, surplus: 0 }, 3, '当前账号为行业数据试用会员'],
  [{ permission: 1, total: 2, surplus: 0 }, 3, '您的试用历史价格数据下载额度已达到2次上限'],
  [{ permission: 2, surplus: -2 }, 4, '您的VIP历史价格数据下载额度已达到20次上限'],
  [{ permission: 3, total: 0, surplus: 7 }, 'file', 'SVIP专享下载额度：今日剩余7/100次'],
  [{ permission: '5', surplus: 0 }, 'service', '您的SVIP历史价格数据下载额度已达到上限'],
])('with the downloads %j leads to %s', (quota, leadsTo, text) => {
  expect(offerOf(quota)).toMatchObject({ leadsTo, text: expect.stringContaining(text) as string })
})
