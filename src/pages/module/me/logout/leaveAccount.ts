import { forgetWithLogOut } from '@/norvane-df/buyerStorage'
import { router } from '@/norvane-df/router'
import { useUserStore } from '@/norvane-df/store'

/** Ends the log-in of an account that is no more, and leaves no page of it open. */
export async function leaveAccount() {
  await useUserStore().FedLogOut()
  forgetWithLogOut()
  await router.restartAt({ name: 'login' })
}
