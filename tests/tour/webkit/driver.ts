/*
 * Starts WebKit under its WebDriver on a screen of its own and hands out `command`, which talks to
 * the one session, and `close`. The settings folder and the screen have to exist before the driver
 * starts, and the driver has to listen before a session is asked for. A request that fails or is
 * refused becomes a `BrowserLost`, which the tour answers with a new try.
 */
import type { ChildProcess } from 'node:child_process'
import { once } from 'node:events'
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs'
import { createServer, type AddressInfo } from 'node:net'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { browser } from './install'
import { startTied } from './tied'

const iPhone =
  'Mozilla/5.0 (iPhone; CPU iPhone OS 17_5 like Mac OS X) AppleWebKit/605.1.15 (KHTML, like Gecko) Version/17.5 Mobile/15E148 Safari/604.1'

/** The browser no longer answers, which says nothing of the page: what was done has to be done anew. */
export class BrowserLost extends Error {}

/**
 * Port 0 lets the system choose. The server has to be closed before the driver can listen there,
 * hence the second wait.
 */
async function findFreePort() {
  const server = createServer().listen(0, '127.0.0.1')
  await once(server, 'listening')
  const { port } = server.address() as AddressInfo
  server.close()
  await once(server, 'close')
  return port
}

/** A screen without a monitor. It looks for a free number and tells it. */
async function startScreen() {
  const command = ['Xvfb', '-displayfd', '3', '-screen', '0', '1024x2600x24', '-nolisten', 'tcp']
  const screen = startTied(command, process.env, 'pipe')
  // The extra pipe is descriptor 3, to which `-displayfd` writes the number: "99" and a line break
  // become ":99".
  const [number] = await once(screen.stdio[3]!, 'data')
  return { screen, display: `:${String(number).trim()}` }
}

/** Has a browser of its own, which forgets everything when it is closed. */
export async function startDriver() {
  const home = mkdtempSync(join(tmpdir(), 'webkit-'))
  mkdirSync(join(home, 'gtk-3.0'))
  // The page hears of it as `prefers-reduced-motion`.
  writeFileSync(join(home, 'gtk-3.0/settings.ini'), '[Settings]\ngtk-enable-animations=0\n')
  // The browser's own buttons would keep the window wider than a phone.
  writeFileSync(
    join(home, 'gtk-3.0/gtk.css'),
    '* { min-width: 0; min-height: 0; margin: 0; padding: 0; border-width: 0; font-size: 1px; -gtk-icon-transform: scale(0); }\nimage { -gtk-icon-size: 1px; }',
  )
  const { screen, display } = await startScreen()
  const port = await findFreePort()
  const driver = startTied(['WebKitWebDriver', '-p', String(port)], {
    ...process.env,
    DISPLAY: display,
    GTK_OVERLAY_SCROLLING: '1',
    NO_AT_BRIDGE: '1',
    XDG_CONFIG_HOME: home,
    XDG_DATA_HOME: home,
    XDG_CACHE_HOME: home,
  })

  // A body makes it a POST, none a GET: `/url` is posted, `/screenshot` is fetched.
  async function send(path: string, body?: object): Promise<unknown> {
    const reply = await fetch(`http://127.0.0.1:${port}${path}`, {
      method: body ? 'POST' : 'GET',
      body: body && JSON.stringify(body),
      signal: AbortSignal.timeout(60_000),
    }).catch((error: Error) => {
      throw new BrowserLost(`${path}: ${error.message}`)
    })
    const { value } = (await reply.json()) as { value: { error: string; message: string } }
    if (!reply.ok) throw new BrowserLost(`${path}: ${value.error}, ${value.message}`)
    return value
  }

  async function close() {
    // Both processes have to be gone before their folder is removed, or they could still write to
    // it.
    await Promise.all([driver, screen].map(end))
    rmSync(home, { recursive: true, force: true, maxRetries: 5 })
  }

  try {
    await isListening(port, driver)
    const { sessionId } = (await send('/session', {
      capabilities: {
        alwaysMatch: {
          'webkitgtk:browserOptions': {
            binary: browser,
            args: ['--automation', `--user-agent=${iPhone}`],
          },
        },
      },
    })) as { sessionId: string }
    return { command: (path: string, body?: object) => send(`/session/${sessionId}${path}`, body), close }
  } catch (error) {
    // The caller gets no `close` when the start fails, so the processes and the folder are cleared
    // away here.
    await close()
    throw error
  }
}

/**
 * A process killed by a signal keeps a null `exitCode`, so both have to be looked at.
 */
const hasEnded = ({ exitCode, signalCode }: ChildProcess) => exitCode !== null || signalCode !== null

async function end(child: ChildProcess) {
  if (hasEnded(child)) return
  // Listens before the input is closed, so the exit can't be missed. Closing it ends `cat` in the
  // watcher, which then kills the whole group.
  const exit = once(child, 'exit')
  child.stdin!.end()
  await exit
}

async function isListening(port: number, driver: ChildProcess) {
  while (!hasEnded(driver)) {
    const reply = await fetch(`http://127.0.0.1:${port}/status`).catch(() => undefined)
    if (reply?.ok) return
    await new Promise(resolve => setTimeout(resolve, 50))
  }
  throw new BrowserLost('The driver has ended.')
}

export type Driver = Awaited<ReturnType<typeof startDriver>>
