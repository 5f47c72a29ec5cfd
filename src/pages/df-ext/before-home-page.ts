import { askAhead } from '@/norvane-df/request'
import { useNorvaneStore, useUserStore } from '@/norvane-df/store'
import { getManifest } from '@/shell'
import { firstPictures } from '@/util/firstPictures'
import { MessageEntrance } from './message.entrance'

/** The flash sale is the first of the home page's goods, and only approved buyers see any. */
export async function beforeHomePage() {
  if (useUserStore().authFlag) askAhead('index.getHead', { rankId: '', rankType: '' })
  // Its code is large, so the first page is drawn before.
  setTimeout(async () => {
    await firstPictures()
    MessageEntrance.reload().catch(reason => console.info('Message channel:', reason))
  }, 1000)
  // Behind the home page's pictures it would come when that has long been in use.
  if (useNorvaneStore().versionInfo.needUpdate)
    await getManifest().componentAt('/pages/module/index/windows/upgrade')
}
