/** How long to wait for the size of a picture, in milliseconds: the goods come first. Without one it takes a square. */
const patience = 200

const known = new Map<string, number>()

/** How high a picture is for its width, as soon as its first bytes tell. */
export async function formatOf(address?: string | null): Promise<number> {
  if (!address) return 1
  const before = known.get(address)
  if (before) return before
  const image = new Image()
  image.src = address
  const end = performance.now() + patience
  while (!image.naturalWidth && !image.complete && performance.now() < end)
    await new Promise(resolve => setTimeout(resolve, 16))
  if (!image.naturalWidth) return 1
  const format = image.naturalHeight / image.naturalWidth
  known.set(address, format)
  return format
}
