import { nextTick } from 'vue'
import { closeOnLeave } from './cover'
import { holdFocus } from './focus'
import { currentPage } from './pages'

/** Shows pictures full-screen, one after the other. Gives the position of the one at which the user has ended. */
export async function previewImages(images: string[], startPosition = 0): Promise<number> {
  const page = currentPage()
  const { showImagePreview } = await import('./view/imagePreview')
  // On a slow network the user may have gone on.
  if (page !== currentPage()) return startPosition
  let position = startPosition
  return new Promise(resolve => {
    const stopListening = closeOnLeave(() => preview?.close())
    let releaseFocus: (() => void) | undefined
    const preview = showImagePreview({
      images,
      startPosition,
      loop: true,
      closeable: true,
      closeOnPopstate: false,
      onChange: index => void (position = index),
      onClose() {
        stopListening()
        releaseFocus?.()
        resolve(position)
      },
    })
    void nextTick(() => {
      const element = document.querySelector<HTMLElement>('.van-image-preview')
      if (element) releaseFocus = holdFocus(element)
    })
  })
}

/** Puts a picture into the phone's album; in a browser that is the folder for downloads. */
export async function savePicture(picture: File) {
  const address = URL.createObjectURL(picture)
  Object.assign(document.createElement('a'), { href: address, download: picture.name }).click()
  // The browser reads it a little later.
  setTimeout(() => URL.revokeObjectURL(address), 60000)
}
