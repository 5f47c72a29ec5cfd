/**
 * Draws the pictures that the pages name, as the sandbox shows them, for a server that has none of its own yet:
 * node scripts/drawStandIns.mjs FOLDER
 */
import { mkdir } from 'node:fs/promises'
import { dirname, join } from 'node:path'
import { fileURLToPath } from 'node:url'
import sharp from 'sharp'
import { runnerImport } from 'vite'

const [folder] = process.argv.slice(2)
if (!folder) throw new Error('Name the folder that IMG_URL leads to.')

const root = fileURLToPath(new URL('..', import.meta.url))
const { module } = await runnerImport('./sandbox/pictures/statics/index.ts', { root, configFile: false })

for (const [name, draw] of Object.entries(module.drawings)) {
  const file = join(folder, 'static', `${name}.${name === 'live/liveTips' ? 'gif' : 'png'}`)
  await mkdir(dirname(file), { recursive: true })
  await sharp(Buffer.from(draw()), { density: 108 }).toFile(file)
}
