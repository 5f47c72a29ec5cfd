/** The address of a picture of the canvas, a quarter turned to the left. It is good until the app is closed. */
export async function turnedPicture(canvas: HTMLCanvasElement): Promise<string> {
  const turned = Object.assign(document.createElement('canvas'), {
    width: canvas.height,
    height: canvas.width,
  })
  const context = turned.getContext('2d')!
  context.translate(0, canvas.width)
  context.rotate(-Math.PI / 2)
  context.drawImage(canvas, 0, 0)
  const picture = await new Promise<Blob | null>(resolve => turned.toBlob(resolve))
  if (!picture) throw new Error('The signature could not be exported.')
  return URL.createObjectURL(picture)
}
