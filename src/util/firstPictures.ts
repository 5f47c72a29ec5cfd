import { currentPage } from '@/shell'

const isInSight = (picture: Element) => {
  const { top, bottom, left } = picture.getBoundingClientRect()
  return top < innerHeight && bottom >= 0 && left < innerWidth
}

/** Whether the goods that the page shows first have their pictures, or nobody waits for these any more. */
function areThere() {
  const { name, path } = currentPage()?.row ?? {}
  if (name !== 'init' && name !== 'home' && path !== '/pages/module/order/confirm') return true
  const all = document.querySelectorAll<HTMLImageElement>('.page:not(.covered) .goods-picture img')
  const pictures = [...all].filter(isInSight)
  return pictures.length > 0 && pictures.every(({ complete }) => complete)
}

/**
 * Ends once the first pictures of the home page, or of what is about to be ordered, are there, after ten seconds at the
 * latest. On a slow line, whatever is large and can wait would hold them up.
 */
export async function firstPictures() {
  const end = Date.now() + 10_000
  while (Date.now() < end && !areThere()) await new Promise(resolve => setTimeout(resolve, 250))
}
