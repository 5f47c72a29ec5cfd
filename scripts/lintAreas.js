import { dirname, join } from 'node:path/posix'
import { fileURLToPath } from 'node:url'

const withSlashes = path => path.replaceAll('\\', '/')
const root = withSlashes(fileURLToPath(new URL('..', import.meta.url)))

/** From the top down. What else lies in `src/` or `sandbox/` is above them all. */
const layers = [
  /^src\/(norvane-df\/)?pages\//,
  /^src\/components\//,
  /^src\/util\//,
  /^src\/norvane-df\b/,
  /^src\/(env|olderBrowsers)\b/,
  /^src\/shell\b/,
  /^sandbox\/answers\b/,
  /^sandbox\/(chats|live|secondhand)\//,
  /^sandbox\/records\//,
  /^sandbox\/trade\//,
  /^sandbox\/account\//,
  /^sandbox\/search\//,
  /^sandbox\/seed\//,
  /^sandbox\/(answer|broker|buyer|captcha|clock|pictures|switch|world)\b/,
  /^src\/api\b/,
  /^package\.json$/,
]
const layerOf = file => layers.findIndex(layer => layer.test(file))

/** Who may not import whom, though it lies further down. */
const strangers = [
  [/^src\//, /^sandbox\b/],
  [/^sandbox\//, /^src\/(?!api\b)/],
  [/^sandbox\/chats\//, /^sandbox\/(live|secondhand)\//],
  [/^sandbox\/live\//, /^sandbox\/(chats|secondhand)\//],
  [/^sandbox\/secondhand\//, /^sandbox\/(chats|live)\//],
  [/^src\/shell\//, /^src\/api\b/],
]

function leadsUp(file, imported) {
  const areStrangers = strangers.some(([one, other]) => one.test(file) && other.test(imported))
  if (!areStrangers && layerOf(imported) >= layerOf(file)) return
  if (file.startsWith('src/') && imported.startsWith('sandbox')) return 'The app never imports the sandbox.'
  return file.startsWith('sandbox/')
    ? 'Imports run one way: answers, then chats, live or secondhand, records, trade, account, search, seed, api.'
    : 'Imports run one way: pages, components, util, norvane-df, then shell or api.'
}

/** The area of pages that a file belongs to: a folder, but all those of the second-hand market are one. */
function areaOf(file) {
  const [, folder] = file.match(/^src\/pages\/(?:module\/)?([^/]+)\//) ?? []
  return folder?.startsWith('used') ? 'used*' : folder
}

/** Keeps an area from importing what lies in another one's folder. */
function leadsAside(file, imported) {
  const area = areaOf(file)
  const other = areaOf(imported)
  if (!area || !other || other === area) return
  return `This lies in the pages of "${other}". What several areas need stands in src/components or src/util.`
}

/** Reports what `judge` says of an import, whichever way its path is written. It's given paths from the root. */
const ruleOf = judge => ({
  create(context) {
    const file = withSlashes(context.filename).slice(root.length)

    function check({ source }) {
      const path = String(source?.value)
      if (!/^(@\/|\.)/.test(path)) return
      const imported = path.startsWith('@/') ? join('src', path.slice(2)) : join(dirname(file), path)
      const message = judge(file, imported)
      if (message) context.report({ node: source, message })
    }
    return {
      ImportDeclaration: check,
      ImportExpression: check,
      ExportAllDeclaration: check,
      ExportNamedDeclaration: check,
      TSImportType: check,
    }
  },
})

export default {
  meta: { name: 'areas' },
  rules: { 'own-area': ruleOf(leadsAside), 'one-way': ruleOf(leadsUp) },
}
