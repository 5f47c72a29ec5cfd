/** So often is each asked for again: some don't exist. */
const attempts = 5
const tried = new WeakMap<HTMLImageElement, number>()
const lost = new Set<HTMLImageElement>()

/** Notes the pictures that don't come. */
export function watchPictures() {
  const note = ({ target }: Event) => target instanceof HTMLImageElement && lost.add(target)
  window.addEventListener('error', note, { capture: true })
  window.addEventListener('online', fetchLostPictures)
}

/** The network is there again, as an answer tells. Nobody would think of a tap for a picture. */
export function fetchLostPictures() {
  for (const picture of lost) {
    const count = tried.get(picture) ?? 0
    if (!picture.isConnected || count === attempts) continue
    tried.set(picture, count + 1)
    picture.src = picture.getAttribute('src')!
  }
  lost.clear()
}
