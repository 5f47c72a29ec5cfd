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
    const show = (startPosition: number) =>
      showImagePreview({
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
    const preview = show(startPosition)
    void nextTick(() => {
      const element = document.querySelector<HTMLElement>('.van-image-preview')
      if (!element) return
      releaseFocus = holdFocus(element)
      // The kit has thought of touches only.
      element.setAttribute('aria-label', '图片')
      const cross = element.querySelector('.van-image-preview__close-icon')
      cross?.setAttribute('aria-label', '关闭')
      cross?.setAttribute('tabindex', '0')
      element.onkeydown = ({ key }) => {
        const step = { ArrowLeft: -1, ArrowRight: 1 }[key]
        if (step) show((position + step + images.length) % images.length)
      }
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
