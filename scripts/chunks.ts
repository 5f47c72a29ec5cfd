import { existsSync } from 'node:fs'
import subsetFont from 'subset-font'
import type { Plugin, Rolldown } from 'vite'

/** A module and everything that it can't run without. */
function needsOf(entry: string, context: Rolldown.ChunkingContext): Set<string> {
  const found = new Set<string>()
  const add = (id: string) => {
    if (found.has(id)) return
    found.add(id)
    context.getModuleInfo(id)?.importedIds.forEach(add)
  }
  add(entry)
  return found
}

/**
 * The start knows the files of all pages by name, so every letter of these counts. The "a" is there as a hash can begin
 * with "-", which `cp *` and its like take for an option.
 */
const shortNames = {
  chunkFileNames: ({ name }: { name: string }) => `assets/${name === 'home' ? 'home-' : 'a'}[hash:7].js`,
  assetFileNames: 'assets/a[hash:6][extname]',
}

/**
 * The app opens with two files, its own and the home page's. A phone reads these sooner than the thirty small ones that
 * come of what pages share. What the log-in page shares with the home page lies in a small file beside them, or whoever
 * logs in would load the home page before. The pages of every day have one file for what they share, and each its own;
 * all others have their code in small ones. What another tab would load the code of later pages for lies with the home
 * page: `ofTabs` names it.
 */
export function openWith(
  homePage: string,
  ofTabs: string[],
  loginPage: string,
  purchaseList: string,
  everyDay: string[],
): Plugin {
  const gone = [homePage, ...ofTabs, loginPage, purchaseList, ...everyDay].filter(file => !existsSync(file))
  if (gone.length)
    throw new Error(`The build gives these files a place of their own, but they have moved: ${gone}`)
  const needs = new Map<string, Set<string>>()
  const isOf = (page: string, id: string, context: Rolldown.ChunkingContext) => {
    if (!needs.has(page)) needs.set(page, needsOf(page, context))
    const found = needs.get(page)!
    // Whoever needs a control of the kit also needs the list of all of them. Its style tells which one it is.
    const control = /.+\/vant\/es\/[\w-]+\//.exec(id)?.[0]
    return control ? found.has(`${control}index.css`) : !id.includes('node_modules') && found.has(id)
  }
  /** What so many of these pages need, as far as no group above it has taken it. */
  const group = (name: string, pages: string[], count = 1): Rolldown.CodeSplittingGroup => ({
    name: (id, context) => (pages.filter(page => isOf(page, id, context)).length >= count ? name : null),
    debugName: name,
  })
  const groups = [
    { name: 'start', tags: ['$initial' as const] },
    group('shared', [homePage, loginPage], 2),
    group('home', [homePage, ...ofTabs]),
    group('login', [loginPage]),
    group('purchase', [purchaseList]),
    group('everyDay', everyDay, 2),
    ...everyDay.map((page, index) => group(`everyDay${index}`, [page])),
  ]
  return {
    name: 'open-with',
    apply: 'build',
    config: () => ({ build: { rolldownOptions: { output: { codeSplitting: { groups }, ...shortNames } } } }),
  }
}

/**
 * The page that a start leads to arrives beside the start's own code: the home page, or for guests the one that asks them to
 * log in.
 */
export function fetchFirstPage(homePage: string, loginPage: string): Plugin {
  return {
    name: 'fetch-first-page',
    apply: 'build',
    transformIndexHtml: {
      order: 'post',
      handler(html, { bundle = {}, chunk: start }) {
        function filesOf(page: string) {
          const files = new Set<string>()
          const add = (file: string) => {
            const chunk = bundle[file]
            if (files.has(file) || file === start?.fileName || chunk?.type !== 'chunk') return
            files.add(file)
            chunk.viteMetadata?.importedCss.forEach(style => files.add(style))
            chunk.imports.forEach(add)
          }
          const own = Object.values(bundle).find(
            chunk => chunk.type === 'chunk' && chunk.moduleIds.includes(page),
          )
          if (own) add(own.fileName)
          return JSON.stringify([...files].map(file => `/${file}`))
        }
        // The storage can be switched off. Nobody is logged in then.
        const children = `const isGuest = () => {
  try {
    return !localStorage['access-token']
  } catch {
    return true
  }
}
for (const href of isGuest() ? ${filesOf(loginPage)} : ${filesOf(homePage)}) {
  const link = document.createElement('link')
  const isStyle = href.endsWith('.css')
  const rel = !isStyle && link.relList.supports('modulepreload') ? 'modulepreload' : 'preload'
  document.head.append(Object.assign(link, { rel, as: isStyle ? 'style' : 'script', crossOrigin: '', href }))
}`
        // Behind a style sheet it would wait for that.
        return html.replace('<script type="module"', start => `<script>${children}</script>\n    ${start}`)
      },
    },
  }
}

const embeddedFont = /url\(data:font\/woff2;[^)]*base64,([^)]+)\)/
/** Each icon has a rule with its sign, a letter of the kit's font. */
const iconRule = /\.van-icon-([\w-]+):before\{content:"(.)"\}/gu
/** Where a script names an icon: `"search"`, or `van-icon-search` in a class. */
const iconNames = /(?<=["'` ])(?:van-icon-)?([a-z][\w-]*)(?=["'` ])/g

/**
 * The icons that are in use come as a font of their own. Within the style sheet they were a third larger, held up what
 * it draws, and had to be fetched anew with each version of the app.
 */
export const iconsApart: Plugin = {
  name: 'icons-apart',
  apply: 'build',
  generateBundle: {
    order: 'pre',
    async handler(_options, bundle) {
      const files = Object.values(bundle)
      const scripts = files.map(file => (file.type === 'chunk' ? file.code : ''))
      const names = new Set(scripts.flatMap(code => Array.from(code.matchAll(iconNames), ([, name]) => name)))

      for (const file of files) {
        if (file.type === 'chunk' || !file.fileName.endsWith('.css')) continue
        const [address, font] = embeddedFont.exec(String(file.source)) ?? []
        if (!address) continue
        let signs = ''
        const style = String(file.source).replace(iconRule, (rule, name, sign) => {
          if (!names.has(name)) return ''
          signs += sign
          return rule
        })
        const source = await subsetFont(Buffer.from(font, 'base64'), signs, { targetFormat: 'woff2' })
        const icons = this.emitFile({ type: 'asset', name: 'icons.woff2', source })
        file.source = style.replace(address, `url(/${this.getFileName(icons)})`)
      }
    },
  },
  transformIndexHtml: {
    order: 'post',
    handler: (_html, { bundle = {} }) =>
      Object.keys(bundle)
        .filter(file => file.endsWith('.woff2'))
        .map(file => ({
          tag: 'link',
          attrs: { rel: 'preload', as: 'font', type: 'font/woff2', crossorigin: true, href: `/${file}` },
          injectTo: 'head',
        })),
  },
}

/** Has the browser compile each file as a whole while it arrives, not function by function as they are called. */
export const compileAhead: Plugin = {
  name: 'compile-ahead',
  apply: 'build',
  generateBundle: {
    order: 'post',
    handler(_options, bundle) {
      for (const file of Object.values(bundle))
        if (file.type === 'chunk') file.code = `//# allFunctionsCalledOnLoad\n${file.code}`
    },
  },
}
