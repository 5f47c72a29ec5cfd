/** After so many seconds each is asked for again: some don't exist. */
const pauses = [2, 10, 60, 300]
/** How often each one has failed since the network was last lost. */
const failures = new WeakMap<HTMLImageElement, number>()

/** Asks again for the pictures that don't come. */
export function watchPictures() {
  const note = ({ target }: Event) => target instanceof HTMLImageElement && fetchLater(target)
  window.addEventListener('error', note, { capture: true })
  window.addEventListener('online', fetchLostPictures)
}

function fetchLater(picture: HTMLImageElement) {
  const count = failures.get(picture) ?? 0
  failures.set(picture, count + 1)
  if (count < pauses.length) setTimeout(() => fetchAgain(picture), pauses[count] * 1000)
}

/** Unless it has come by now, or is on its way. */
function fetchAgain(picture: HTMLImageElement) {
  if (picture.isConnected && picture.complete && !picture.naturalWidth)
    picture.src = picture.getAttribute('src')!
}

/** The network is there again. Nobody would think of a tap for a picture. */
export function fetchLostPictures() {
  for (const picture of document.images) {
    if (!failures.has(picture)) continue
    failures.delete(picture)
    fetchAgain(picture)
  }
}

/**
 * A phone that had no network for a while doesn't always tell when it is back, so those of a page are asked for when the
 * user comes back to it. Many may not exist: once is enough, and other pages wait for their turn.
 */
export const fetchPicturesOf = (page?: Element) =>
  page?.querySelectorAll('img').forEach(picture => failures.has(picture) && fetchAgain(picture))
