/*
 * Fetches a file as a blob and wraps it in a `File`, with progress in whole percent on the way.
 */
import { HttpFailure } from './http'

export interface Download {
  statusCode: number
  /** The temporary copy. */
  file: File
}

/** Fetches a file. Rejects with an `HttpFailure` when it doesn't arrive whole, or in time. */
export function downloadFile(
  url: string,
  { timeout = 0, onProgress }: { timeout?: number; onProgress?: (percent: number) => void } = {},
): Promise<Download> {
  return new Promise((resolve, reject) => {
    const request = new XMLHttpRequest()
    request.open('GET', url)
    request.responseType = 'blob'
    request.timeout = timeout
    request.onprogress = ({ loaded, total }) => {
      // `total` is 0 when the server gives no length; then no progress is told.
      if (total) onProgress?.(Math.floor((loaded / total) * 100))
    }
    request.onload = () => {
      // Only the path counts: "/uploads/1.mp4?v=2" gives "1.mp4".
      const name = new URL(url, location.href).pathname.split('/').at(-1)!
      // A reply with status 404 resolves as well, so the caller has to look at `statusCode`.
      resolve({ statusCode: request.status, file: new File([request.response as Blob], name) })
    }
    request.onerror = () => reject(new HttpFailure('downloadFile:fail'))
    request.ontimeout = () => reject(new HttpFailure('downloadFile:fail timeout'))
    request.onabort = () => reject(new HttpFailure('downloadFile:fail abort'))
    request.send()
  })
}
