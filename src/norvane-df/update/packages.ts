import { APP_WGT_VERSION } from '@/env'
import { downloadFile, installedPackages } from '@/shell'

/** Number of the resource package that runs here. */
export const installedResources = () => Math.max(APP_WGT_VERSION, installedPackages().resources ?? 0)

/** What is installed must come over a connection that nobody can change on the way. */
export function isTrustedAddress(address: string): boolean {
  try {
    const { protocol, origin } = new URL(address, location.href)
    return Boolean(address) && (protocol === 'https:' || origin === location.origin)
  } catch {
    return false
  }
}

/** Downloads a resource or application package. */
export async function downloadPackage(address: string, options?: Parameters<typeof downloadFile>[1]) {
  if (!isTrustedAddress(address)) throw new Error(`Packages are not taken from "${address}".`)
  return downloadFile(address, options)
}

/** Shows progress in steps. One that the download jumps over is left out. */
export function inSteps(show: (percent: number) => void) {
  const steps = new Set([1, 10, 30, 50, 70, 90])
  return (percent: number) => {
    if (steps.delete(percent)) show(percent)
  }
}
