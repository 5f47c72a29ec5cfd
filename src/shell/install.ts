import { restartApp } from './app'
import { storage } from './storage'
import { getManifest } from './table'

/**
 * A browser always runs what its page was served with, never what was downloaded. Installing therefore
 * means to remember the version, until the page itself comes from a newer build. A phone's container
 * must check the signature of a package before it installs it.
 */
interface Installed {
  build: string
  application?: string
  resources?: number
}

const key = 'shell-installed'

/** What has been installed over the running build. */
export function installedPackages(): Installed {
  const build = getManifest().versionName
  const stored = storage.get<Installed>(key)
  return stored?.build === build ? stored : { build }
}

/** A version that isn't noted would be installed again at each start. */
function note(change: Partial<Installed>) {
  const before = installedPackages()
  if (storage.set(key, { ...before, ...change })) return
  storage.set(key, before)
  throw new Error('手机存储空间不足')
}

/** Installs a resource package, which runs after the next restart. `force` takes an older one, too. */
export async function installResources(_package: File, version: number, { force = false } = {}) {
  if (!force && version <= (installedPackages().resources ?? 0)) throw new Error('The package is not newer.')
  note({ resources: version })
}

/** Hands an application package to the system's installer, which ends the running app. */
export async function installApplication(_package: File, version: string) {
  note({ application: version })
  restartApp()
}
