import { installResources, restartApp } from '@/shell'
import { useNorvaneStore } from '../store/norvane'
import { downloadPackage } from '../update/packages'
import { appLogRecord, hotfix as reportHotfix } from './log-report'

/** 1 installed, 3000 not installed, 2000 refused by the server, 1000 not downloaded. */
type HotfixOutcome = 1 | 3000 | 2000 | 1000

/** Whether a newer resource package can be fetched. */
export function checkWgtUpgrade(): boolean {
  const { hotfix, hotfixPackageUrl } = useNorvaneStore().versionInfo
  return hotfix && Boolean(hotfixPackageUrl)
}

/**
 * Brings the resource package up to date. After a failure the app goes on with the one it has, as it does when it is in
 * use by the time that the new one has come.
 */
export async function doUpgrade(isInUse?: () => boolean) {
  if (checkWgtUpgrade()) await upgrade(undefined, isInUse)
}

/** Installs a resource package and restarts the app. Every outcome is reported; none rejects. */
export async function upgrade(
  address = useNorvaneStore().versionInfo.hotfixPackageUrl,
  isInUse = () => false,
) {
  const record = appLogRecord('', {})
  const end = (outcome: HotfixOutcome, log: string, err: unknown = {}) => {
    reportHotfix({ ...record, consuming: Date.now() - record.time, log, err })
    return outcome
  }

  const download = await downloadPackage(address, { timeout: 8000 }).catch((error: Error) => error)
  if (download instanceof Error) return end(1000, `下载失败，url:${address}`, download)
  if (download.statusCode !== 200) return end(2000, `下载失败,状态码非200，url:${address}`)

  const { file } = download
  try {
    if (isInUse()) throw new Error('The app is in use.')
    await installResources(file, Number(useNorvaneStore().versionInfo.hotfixRemoteVersion), { force: true })
  } catch (error) {
    return end(3000, `下载成功，安装失败，临时文件:${file.name}`, error)
  }
  end(1, `下载成功，安装成功，临时文件:${file.name}`)
  restartApp()
  return 1
}
