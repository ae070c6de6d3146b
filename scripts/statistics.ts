import { parseManifestJsonOnce } from '@dcloudio/uni-cli-shared'

/**
 * The phone's app counts its use by the framework's own means where a space for it is set; see `.env.example`.
 * Call this before the framework's plugin, which reads both.
 */
export function countUse({ VITE_STATISTICS_ENDPOINT: apiEndpoint, VITE_STATISTICS_SPACE: id, VITE_STATISTICS_SECRET: clientSecret }: Record<string, string>) {
  if (process.env.UNI_PLATFORM !== 'app' || !apiEndpoint || !id || !clientSecret) return
  process.env.UNI_CLOUD_SPACES = JSON.stringify([{ provider: 'aliyun', name: id, id, clientSecret, apiEndpoint }])
  parseManifestJsonOnce(process.env.UNI_INPUT_DIR!).uniStatistics = { enable: true, type: 'private' }
}
