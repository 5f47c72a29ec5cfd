import { downloadFile } from './download'
import { addBackKeyHandler } from './pages'

/** Shows pictures full-screen, one after the other. */
export async function previewImages(images: string[], startPosition = 0) {
  const { showImagePreview } = await import('./view/imagePreview')
  const release = addBackKeyHandler(() => preview?.close())
  const preview = showImagePreview({
    images,
    startPosition,
    loop: true,
    closeable: true,
    closeOnPopstate: false,
    onClose: release,
  })
}

/** Downloads a picture to keep it. Gives the address under which the copy is at hand from now on. */
export async function keepPicture(address: string): Promise<string> {
  const { statusCode, file } = await downloadFile(address)
  if (statusCode !== 200) throw new Error(`HTTP ${statusCode}`)
  return new Promise((resolve, reject) => {
    const reader = new FileReader()
    reader.onload = () => resolve(reader.result as string)
    reader.onerror = () => reject(reader.error)
    reader.readAsDataURL(file)
  })
}
