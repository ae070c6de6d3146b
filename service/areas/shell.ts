import { encipher } from '../../src/core/aes'
import type { NewestVersion } from '../../src/core/updateConfig'
import { gateway } from '../core'
import { uploadCredential } from '../storage'

const { VITE_AES_ID_KEY = '', VITE_AES_LOGIN_KEY = '', VITE_AES_IV = '' } = process.env

gateway.post('/portal/appUpgradeConfig/getNewestVersion', (): NewestVersion => ({ version: 282, protoVersion: '8.0.1', upgradeContent: '修复已知问题', updateType: 0, url: '/files/app.apk' }))
gateway.get('/portal/mobileTerminalConfiguration/getConfiguration', () => encipher('gh_local000001', VITE_AES_ID_KEY, VITE_AES_IV))
gateway.get('/user/oneClickLogin/getOneClickTemporaryAuth', () => encipher('local-plugin-key', VITE_AES_LOGIN_KEY, VITE_AES_IV))
gateway.get('/core/oss/sts/weChatApp', ({ me }) => uploadCredential(me.id))
gateway.post('/flow/flowStatisticsPage/add', () => true)
gateway.post('/flow/flowStatistics/statistics', () => true)

const switches: Record<string, string> = { app_setting: 'true', showAiBox: 'true', open_Thinking: 'true', open_TaxNotice: 'true', app_activity: 'false', spot_tel: '13900000041张莉 | 13900000042王磊' }
gateway.get('/core/systemConfig/getByKey/:key', asked => ({ confValue: switches[asked.param('key')] ?? '' }))
