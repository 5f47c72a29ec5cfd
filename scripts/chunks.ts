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
 * The app opens with two files, its own and the home page's. A phone reads these sooner than the thirty small ones that
 * come of what pages share; every other page has its code in such, save for the purchase list, which has to be as quick.
 * What the log-in page shares with the home page lies in a small file beside them, or whoever logs in would load the
 * home page before.
 */
export function openWith(homePage: string, loginPage: string, purchaseList: string): Plugin {
  const needs = new Map<string, Set<string>>()
  const isOf = (page: string, id: string, context: Rolldown.ChunkingContext) => {
    if (!needs.has(page)) needs.set(page, needsOf(page, context))
    return !id.includes('node_modules') && needs.get(page)!.has(id)
  }
  const groups: Rolldown.CodeSplittingGroup[] = [
    { name: 'start', tags: ['$initial'], priority: 3 },
    {
      name: (id, context) => (isOf(homePage, id, context) && isOf(loginPage, id, context) ? 'shared' : null),
      debugName: 'shared',
      priority: 2,
    },
    { name: (id, context) => (isOf(homePage, id, context) ? 'home' : null), debugName: 'home', priority: 1 },
    {
      name: (id, context) => (isOf(purchaseList, id, context) ? 'purchase' : null),
      debugName: 'purchase',
      priority: 0,
    },
  ]
  return {
    name: 'open-with',
    apply: 'build',
    config: () => ({ build: { rolldownOptions: { output: { codeSplitting: { groups } } } } }),
  }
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
