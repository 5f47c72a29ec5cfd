import type { Browser } from 'playwright-core'

/** What the browser answers to the commands that are used here. */
interface Answer {
  result?: { value?: unknown }
  exceptionDetails?: { exception?: { description: string } }
  usedSize?: number
}

/**
 * A page with an empty cache that takes commands of the browser's developer tools. It does without Playwright's page,
 * which has the browser report every request and thereby takes time from what is measured.
 */
export async function openUnwatched(browser: Browser) {
  const devtools = await browser.newBrowserCDPSession()
  const { browserContextId } = await devtools.send('Target.createBrowserContext')
  const { targetId } = await devtools.send('Target.createTarget', { url: 'about:blank', browserContextId })
  const { sessionId } = await devtools.send('Target.attachToTarget', { targetId })

  const waiting = new Map<number, (answer: Answer) => void>()
  devtools.on('Target.receivedMessageFromTarget', ({ message }) => {
    const { id, result } = JSON.parse(message)
    waiting.get(id)?.(result)
  })
  let count = 0
  return {
    send: (method: string, params: object = {}) =>
      new Promise<Answer>(resolve => {
        const id = ++count
        waiting.set(id, resolve)
        const message = JSON.stringify({ id, method, params })
        void devtools.send('Target.sendMessageToTarget', { sessionId, message })
      }),
    async close() {
      await devtools.send('Target.disposeBrowserContext', { browserContextId })
      await devtools.detach()
    },
  }
}
