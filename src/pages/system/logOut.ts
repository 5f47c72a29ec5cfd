import { forgetWithLogOut } from '@/norvane-df/buyerStorage'
import { $http, LoginNeeded, RefusedCall } from '@/norvane-df/request'
import { useUserStore } from '@/norvane-df/store'
import { showToast, storage } from '@/shell'

/** Ends the log-in at the back end, then on this phone. Tells whether that went well; if not, the user knows. */
export async function logOut(): Promise<boolean> {
  try {
    await $http('login.logout')
  } catch (failure) {
    // Without a login he is logged out already: the answer to an earlier try has got lost.
    if (!(failure instanceof LoginNeeded)) {
      if (!(failure instanceof RefusedCall)) showToast('退出登录失败')
      return false
    }
  }
  await useUserStore().FedLogOut()
  forgetWithLogOut()
  storage.set('attestationing', false)
  return true
}
