import { type BrowserContext, type Page } from 'playwright-core'
import { onTestFinished } from 'vitest'
import { startSandbox, type RunningSandbox } from '../sandbox'
import { phone, theBrowser } from './browser'
import { builtApp } from './build'

/** Opens the built app on a phone of its own, with a sandbox of its own behind it. */
export async function openApp(start: Start = {}) {
  const sandbox = await startSandbox({ serve: builtApp })
  onTestFinished(() => sandbox.close())
  return { ...(await openPhone(sandbox, start)), sandbox }
}

interface Start {
  /** The mobile number of who is signed in. */
  as?: string
  at?: string
}

/** Opens the app on another phone, with the same sandbox behind it. */
export async function openPhone(sandbox: RunningSandbox, { as = '', at = '/' }: Start) {
  const context = await (await theBrowser()).newContext(phone)
  onTestFinished(() => context.close())
  if (as) await signIn(context, (await sandbox.signIn({ mobile: as })).access_token)
  context.setDefaultTimeout(30_000)
  const page = await context.newPage()
  await page.goto(sandbox.url + at)
  return { page, context }
}

const signIn = (context: BrowserContext, token: string) =>
  context.addInitScript(text => {
    // Only once: a later log-out must hold.
    if (localStorage.getItem('device-known')) return
    localStorage.setItem('device-known', '1')
    localStorage.setItem('access-token', text)
  }, JSON.stringify(token))

/** The page on top of the stack; covered ones stay in the document. */
export const current = (page: Page) => page.locator('.page:not(.covered)')

/** One of the five buttons at the bottom. */
export const tab = (page: Page, text: string) => current(page).locator('.tab-bar button', { hasText: text })
