/**
 * Draws the pictures that ship with the app into public/, in the manner of the sandbox's pictures, from which
 * most of them come: node scripts/drawStatic.mjs
 */
import { mkdir, writeFile } from 'node:fs/promises'
import { dirname } from 'node:path'
import { fileURLToPath } from 'node:url'
import gif from 'gifenc'
import { runnerImport } from 'vite'

/**
 * Ends with a slash, which `write` relies on when it puts "public/" right behind it.
 */
const root = fileURLToPath(new URL('..', import.meta.url))
const load = async path => (await runnerImport(path, { root, configFile: false, logLevel: 'error' })).module

const { icon, svg } = await load('./sandbox/pictures/canvas.ts')
const { drawStatic } = await load('./sandbox/pictures/statics/index.ts')
const { launchBrowser } = await load('./tests/browser.ts')

/**
 * Each value names the outlined icon. With "-fill" behind it, it names the filled one.
 */
const tabs = {
  home: 'house-simple',
  category: 'squares-four',
  market: 'storefront',
  cart: 'shopping-cart-simple',
  my: 'user',
}

/**
 * Each name serves twice: `drawStatic` finds the drawing by it, and it's the path of the file, so
 * "live/Union" becomes public/static/live/Union.png.
 */
const shipped = [
  'live/Union',
  'live/bottom-bg',
  'live/like1',
  'live/like2',
  'live/like3',
  'live/like4',
  'live/like5',
  'live/like6',
  'live/losing-lottery',
  'live/raffle',
  'live/raffle-top1',
  'live/raffle-top2',
  'live/wheel-disc',
  'module/activeprocess/noneRecord',
  'module/customerService/CustomerService',
  'module/customerService/avatar',
  'module/factoryDelivery/shareImage',
  'module/index/message-black',
]

const browser = await launchBrowser()
/**
 * All shots share this page and each replaces its content, so they have to be awaited one by one.
 * At 1.5, a drawing 96 wide gives a picture of 144 pixels, or of 96 with the scale "css".
 */
const page = await browser.newPage({ deviceScaleFactor: 1.5 })

/** The picture as it looks some seconds after it began. */
async function shoot(drawing, { seconds = 0, scale = 'device' } = {}) {
  await page.setContent(`<style>body{margin:0}svg{display:block}</style>${drawing}`)
  const picture = page.locator('body > svg')
  // The clock of the SVG is stopped before it's set, so the picture shows exactly that moment
  // however long the shot takes.
  await picture.evaluate((element, time) => {
    element.pauseAnimations()
    element.setCurrentTime(time)
  }, seconds)
  return picture.screenshot({ omitBackground: true, scale })
}

async function write(name, content) {
  const file = `${root}public/${name}`
  await mkdir(dirname(file), { recursive: true })
  await writeFile(file, content)
}

/** White, where the drawing is, on nothing. */
async function whiteGif(drawing, seconds, frames) {
  const encoder = gif.GIFEncoder()
  // Eight frames over 0.8 seconds are shot at 0, 0.1 and so on up to 0.7. The end itself is left
  // out.
  for (let frame = 0; frame < frames; frame++) {
    const shot = (await shoot(drawing, { seconds: (frame / frames) * seconds })).toString('base64')
    // The browser decodes the PNG, which travels there as base64 because arguments of `evaluate`
    // are serialised.
    const { width, height, drawn } = await page.evaluate(async source => {
      const image = await createImageBitmap(await (await fetch(`data:image/png;base64,${source}`)).blob())
      const canvas = new OffscreenCanvas(image.width, image.height).getContext('2d')
      canvas.drawImage(image, 0, 0)
      const { data } = canvas.getImageData(0, 0, image.width, image.height)
      // A pixel has four bytes, the last being its opacity. A GIF knows no half-transparent
      // pixels, so those above 127 become colour 1 and the rest colour 0.
      return {
        width: image.width,
        height: image.height,
        drawn: Array.from({ length: data.length / 4 }, (_, pixel) => (data[pixel * 4 + 3] > 127 ? 1 : 0)),
      }
    }, shot)
    // Colour 0 is the transparent one, so its black never shows. The delay is in milliseconds,
    // here 800 / 8 = 100. Disposal 2 clears each frame before the next, or the shapes would pile
    // up.
    encoder.writeFrame(Uint8Array.from(drawn), width, height, {
      palette: [
        [0, 0, 0],
        [255, 255, 255],
      ],
      transparent: true,
      delay: (seconds * 1000) / frames,
      dispose: 2,
    })
  }
  encoder.finish()
  return encoder.bytes()
}

for (const [name, glyph] of Object.entries(tabs)) {
  const draw = (shape, colour) => shoot(svg(96, 96, icon(shape, 2, 2, 92, colour)))
  // The "1" marks the grey outline, and the name without it the blue filled icon.
  await write(`static/tabbar/${name}1.png`, await draw(glyph, '#8a8f99'))
  await write(`static/tabbar/${name}.png`, await draw(`${glyph}-fill`, '#0d4991'))
}
for (const name of shipped) {
  // The card of a shared page is only ever shown small.
  const scale = name.endsWith('shareImage') ? 'css' : 'device'
  await write(`static/${name}.png`, await shoot(drawStatic(name), { scale }))
}
await write('static/empty/goods.png', await shoot(svg(96, 96, icon('package-light', 0, 0, 96, '#b9c0cc'))))
// These stay SVG, so their text is written as it is, without the browser.
for (const name of ['empty/page', 'empty/network']) await write(`static/${name}.svg`, drawStatic(name))
await write('static/live/live.gif', await whiteGif(drawStatic('live/live'), 0.8, 8))
await write('favicon.svg', drawStatic('auth/Frame'))
await browser.close()
