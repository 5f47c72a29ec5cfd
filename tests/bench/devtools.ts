import type { Browser } from 'playwright-core'

/** What the browser answers to the commands that are used here. */
interface Answer {
  result?: { value?: unknown; objectId?: string }
  objects?: { objectId: string }
  exceptionDetails?: { exception?: { description: string } }
}

/** Minutes after which an answer isn't waited for any longer. The longest way that a bench scrolls takes one or two. */
const patience = 5

/**
 * A page with an empty cache that takes commands of the browser's developer tools. It does without Playwright's page,
 * which has the browser report every request and thereby takes time from what is measured.
 */
export async function openUnwatched(browser: Browser) {
  const devtools = await browser.newBrowserCDPSession()
  const { browserContextId } = await devtools.send('Target.createBrowserContext')
  const { targetId } = await devtools.send('Target.createTarget', { url: 'about:blank', browserContextId })
  const { sessionId } = await devtools.send('Target.attachToTarget', { targetId })

  /** By the number of a command, or by the name of an event. */
  const waiting = new Map<
    number | string,
    (message: { result?: Answer; error?: { message: string } }) => void
  >()
  devtools.on('Target.receivedMessageFromTarget', ({ message }) => {
    const { id, method, ...rest } = JSON.parse(message)
    waiting.get(id ?? method)?.(rest)
    waiting.delete(id ?? method)
  })

  /** Ends with a message, whatever becomes of the page. */
  const waitFor = (key: number | string, what: string) =>
    new Promise<Answer>((resolve, reject) => {
      const giveUp = () => reject(new Error(`The browser hasn't answered for ${patience} minutes: ${what}`))
      const timer = setTimeout(giveUp, patience * 60_000)
      waiting.set(key, ({ result = {}, error }) => {
        clearTimeout(timer)
        if (error) reject(new Error(`${error.message}: ${what}`))
        else resolve(result)
      })
    })

  let count = 0
  return {
    async send(method: string, params: object = {}) {
      const id = ++count
      const message = JSON.stringify({ id, method, params })
      const answer = waitFor(id, message)
      await devtools.send('Target.sendMessageToTarget', { sessionId, message })
      return answer
    },
    /** The next event of this name. */
    next: (event: string) => waitFor(event, event),
    async close() {
      await devtools.send('Target.disposeBrowserContext', { browserContextId })
      await devtools.detach()
    },
  }
}
