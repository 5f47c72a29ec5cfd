import { dirname, join } from 'node:path/posix'

/** The area of pages that a file belongs to: a folder, but all those of the second-hand market are one. */
function areaOf(file) {
  const [, folder] = file.match(/\/src\/pages\/(?:module\/)?([^/]+)\//) ?? []
  return folder?.startsWith('used') ? 'used*' : folder
}

/** Keeps an area from importing what lies in another one's folder, whichever way the path is written. */
const ownArea = {
  create(context) {
    const file = context.filename.replaceAll('\\', '/')
    const area = areaOf(file)
    if (!area) return {}
    const sources = file.slice(0, file.indexOf('/src/') + 4)

    function check({ source }) {
      if (!source) return
      const path = String(source.value)
      const imported = path.startsWith('@/') ? join(sources, path.slice(2)) : join(dirname(file), path)
      const other = areaOf(imported)
      if (!other || other === area) return
      const message = `This lies in the pages of "${other}". What several areas need stands in src/components or src/util.`
      context.report({ node: source, message })
    }
    return {
      ImportDeclaration: check,
      ImportExpression: check,
      ExportAllDeclaration: check,
      ExportNamedDeclaration: check,
    }
  },
}

export default { meta: { name: 'areas' }, rules: { 'own-area': ownArea } }
