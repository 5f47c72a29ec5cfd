import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'
import { habitsOf, valuesWith } from './habits'
import { Sandbox } from './sandbox'
import { sendStatic } from './staticFiles'
import { switchFunctions, type SwitchFunctions } from './switches'

interface Options {
  /** A free one when it isn't given. */
  port?: number
  /** The folder of a built app, to serve beside the back end. */
  serve?: string
}

export type RunningSandbox = SwitchFunctions & {
  url: string
  port: number
  /** Values for a page, with their ids as this back end tells them. */
  tell<Values>(values: Values): Values
  close(): Promise<void>
}

/** Starts a sandbox of its own, as tests need it. Any number of them run side by side. */
export async function startSandbox({ port = 0, serve }: Options = {}): Promise<RunningSandbox> {
  const sandbox = await Sandbox.create()
  const server = createServer(async (request, response) => {
    if (await sandbox.handle(request, response)) return
    if (serve) await sendStatic(serve, request.url!.split('?')[0], response)
    else response.writeHead(404).end()
  })
  // Else a call on a busy machine can meet a connection that is just being closed for idleness.
  server.keepAliveTimeout = 0
  server.on('upgrade', (request, socket, head) => {
    if (!sandbox.accept(request, socket, head)) socket.destroy()
  })
  await new Promise<void>((resolve, reject) => {
    server.once('error', reject)
    server.listen(port, '127.0.0.1', resolve)
  })

  const { port: given } = server.address() as AddressInfo
  const functions = switchFunctions(sandbox)
  // They would lie above whatever a test wants to see on the home page.
  await functions.homePopups({ gifts: false, advert: false, progress: false })
  return {
    ...functions,
    url: `http://127.0.0.1:${given}`,
    port: given,
    tell: values => valuesWith(habitsOf(sandbox.world), values),
    async close() {
      await sandbox.close()
      server.closeAllConnections()
      await new Promise(resolve => server.close(resolve))
    },
  }
}
