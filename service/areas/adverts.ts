import type { AdvertSet } from '../../src/component/basic/adBox/api'
import { gateway } from '../core'
import { pictureOf } from '../pictures'

const adverts: AdvertSet = {
  interval: 4000,
  list: [
    { seqId: 1, name: '改性新材料专场', pic: pictureOf('改性新材料专场'), androidUrl: '/packageGxsl/gxIndex/gxIndex', iosUrl: '' },
    { seqId: 2, name: '会员服务', pic: pictureOf('会员服务升级'), androidUrl: '/packageUser/aboutUs/index', iosUrl: '' },
    { seqId: 3, name: '塑料行情早知道', pic: pictureOf('塑料行情早知道'), androidUrl: '', iosUrl: '' },
  ],
}
/** The places that have adverts, as page id/position id. */
const places = new Set(['8/82', '8/97', '8/137', '9/128', '10/126', '11/127', '37/131', '38/133'])
gateway.get('/portal/ad/m/getAdvertisementEx', asked => places.has(`${asked.query('pageId')}/${asked.query('posId')}`) ? adverts : { list: [] })
gateway.get('/portal/ad/m/getAdvertisement', () => adverts.list)
gateway.get('/portal/adStatistics/click/:id', () => true)
