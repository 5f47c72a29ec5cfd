import { spawnSync } from 'node:child_process'
import { existsSync } from 'node:fs'

/** Runs a command whose words count only if it fails. */
export function runQuietly(command: string, ...args: string[]) {
  const { status, output, error } = spawnSync(command, args, { encoding: 'utf8', maxBuffer: Infinity })
  if (status !== 0) throw error ?? new Error(`${output.join('').trim()}\n"${command}" has failed.`)
}

/** Debian and its kin install for whoever may. */
export const hasApt = () => existsSync('/etc/debian_version') && process.getuid?.() === 0

export function installPackages(...packages: string[]) {
  runQuietly('apt-get', 'update', '-qq')
  runQuietly('apt-get', 'install', '-y', '-qq', ...packages)
}
