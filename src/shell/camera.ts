import type { CodeFormat } from './scanner'

interface CodeReader {
  detect(picture: HTMLVideoElement): Promise<{ rawValue: string }[]>
}

type Detector = new (options?: { formats: CodeFormat[] }) => CodeReader

/** The browser's own reader, or else one that the app brings along. */
async function openReader(formats?: CodeFormat[]): Promise<CodeReader> {
  const own = (window as { BarcodeDetector?: Detector }).BarcodeDetector
  const Reader: Detector = own ?? (await import('./codeReader')).BarcodeDetector
  return new Reader(formats && { formats })
}

/** Shows the camera's picture in `video` and waits for a code in it. Rejects when aborted, and where this can't be done. */
export async function readFromCamera(
  video: HTMLVideoElement,
  signal: AbortSignal,
  formats?: CodeFormat[],
): Promise<string> {
  const stream = await navigator.mediaDevices.getUserMedia({ video: { facingMode: 'environment' } })
  const stop = () => stream.getTracks().forEach(track => track.stop())
  signal.addEventListener('abort', stop)
  try {
    if (signal.aborted) throw new Error('The scanner was closed.')
    video.srcObject = stream
    await video.play()
    const reader = await openReader(formats)
    for (;;) {
      const [code] = await reader.detect(video)
      if (signal.aborted) throw new Error('The scanner was closed.')
      if (code?.rawValue) return code.rawValue
      await new Promise(resolve => setTimeout(resolve, 150))
    }
  } finally {
    stop()
  }
}
