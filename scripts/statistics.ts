import { parseManifestJsonOnce } from '@dcloudio/uni-cli-shared'

/**
 * Turns on the framework's own usage statistics in the phone's app if all three settings are there; see `.env.example`.
 * Call this before the framework's plugin starts: it reads the variable and the manifest that this changes.
 */
export function countUse({ VITE_STATISTICS_ENDPOINT: apiEndpoint, VITE_STATISTICS_SPACE: id, VITE_STATISTICS_SECRET: clientSecret }: Record<string, string>) {
  if (process.env.UNI_PLATFORM !== 'app' || !apiEndpoint || !id || !clientSecret) return
  process.env.UNI_CLOUD_SPACES = JSON.stringify([{ provider: 'aliyun', name: id, id, clientSecret, apiEndpoint }])
  parseManifestJsonOnce(process.env.UNI_INPUT_DIR!).uniStatistics = { enable: true, type: 'private' }
}
