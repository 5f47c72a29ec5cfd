import { useNorvaneStore } from '../store/norvane'

/** Whether a newer resource package can be fetched. */
export function checkWgtUpgrade(): boolean {
  const { hotfix, hotfixPackageUrl } = useNorvaneStore().versionInfo
  return hotfix && Boolean(hotfixPackageUrl)
}

export async function doUpgrade() {
  if (checkWgtUpgrade()) await upgrade()
}

export async function upgrade(address = useNorvaneStore().versionInfo.hotfixPackageUrl): Promise<1 | 1000 | 2000 | 3000> {
  void address
  return 1000
}
