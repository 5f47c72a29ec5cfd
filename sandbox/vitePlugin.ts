import type { Plugin, PreviewServer, ViteDevServer } from 'vite'
import { keepSignedIn, signedIn } from './account/accounts'
import { Sandbox } from './sandbox'
import { seededAccounts, seedPassword } from './seed/buyers'

/** Lets Vite's dev server and its preview server answer the app's calls themselves. */
export const sandbox = (): Plugin => ({
  name: 'sandbox',
  configureServer: attach,
  configurePreviewServer: attach,
})

/** With a restart of the server, which each saved file of the sandbox brings about, all modules begin anew. This stays. */
const lasting = globalThis as { sandboxLogins?: () => Map<string, string> }

async function attach(server: ViteDevServer | PreviewServer) {
  const backEnd = await Sandbox.create(line => server.config.logger.info(`[sandbox] ${line}`))
  keepSignedIn(lasting.sandboxLogins?.() ?? new Map(), backEnd.world)
  lasting.sandboxLogins = () => signedIn(backEnd.world)
  server.middlewares.use(async (request, response, next) => {
    if (!(await backEnd.handle(request, response))) next()
  })
  // Vite's own connection for hot updates comes to the same server.
  server.httpServer?.on('upgrade', (request, socket, head) => backEnd.accept(request, socket, head))
  server.httpServer?.on('close', () => backEnd.close())

  const printUrls = server.printUrls.bind(server)
  server.printUrls = () => {
    printUrls()
    server.config.logger.info(greeting(server.resolvedUrls?.local[0] ?? '/'))
  }
}

const greeting = (address: string) =>
  [
    '',
    `  Sandbox: ${address}sandbox/ holds the test switches. Accounts, all with the password ${seedPassword}:`,
    ...seededAccounts.map(({ mobile, about }) => `    ${mobile}  ${about}`),
    '',
  ].join('\n')
