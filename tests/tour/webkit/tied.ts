import { spawn, type StdioOptions } from 'node:child_process'

/** Ends all of its group: with the command, or once the pipe closes that only this process holds. */
const watcher = '{ "$@"; kill -KILL 0; } & cat; kill -KILL 0'

/**
 * Starts a command that ends with this process, however that ends, and takes along whatever it has started itself. More
 * pipes than the usual ones can be added.
 */
export const startTied = (command: string[], env = process.env, ...pipes: 'pipe'[]) =>
  spawn('sh', ['-c', watcher, 'sh', ...command], {
    stdio: ['pipe', 'ignore', 'ignore', ...pipes] as StdioOptions,
    detached: true,
    env,
  })
