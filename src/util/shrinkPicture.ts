/** Pixels on the longer side: enough to read a label, and a tenth of what a camera gives. */
const longest = 1600

/** The size of a picture that is no longer than that on either side. */
function shrunkSize({ naturalWidth, naturalHeight }: { naturalWidth: number; naturalHeight: number }) {
  const scale = Math.min(1, longest / Math.max(naturalWidth, naturalHeight))
  return { width: Math.round(naturalWidth * scale), height: Math.round(naturalHeight * scale) }
}

/**
 * Makes a picture smaller, so that it goes quickly over a slow line, and turns it as it was taken. One that is small
 * enough stays as it is, and so does what the browser can't read.
 */
export async function shrinkPicture(file: File): Promise<File> {
  const picture = new Image()
  picture.src = URL.createObjectURL(file)
  try {
    await picture.decode()
    const size = shrunkSize(picture)
    if (size.width === picture.naturalWidth) return file
    const canvas = Object.assign(document.createElement('canvas'), size)
    const context = canvas.getContext('2d')!
    // What is transparent would become black.
    context.fillStyle = '#fff'
    context.fillRect(0, 0, size.width, size.height)
    context.drawImage(picture, 0, 0, size.width, size.height)
    const content = await new Promise<Blob | null>(resolve => canvas.toBlob(resolve, 'image/jpeg', 0.85))
    if (!content) return file
    return new File([content], file.name.replace(/(\.\w*)?$/, '.jpg'), { type: content.type })
  } catch (error) {
    console.info('Left in its size:', file.name, error)
    return file
  } finally {
    URL.revokeObjectURL(picture.src)
  }
}
