export const base64 = (bytes: Uint8Array) => uni.arrayBufferToBase64(bytes.buffer as ArrayBuffer)
