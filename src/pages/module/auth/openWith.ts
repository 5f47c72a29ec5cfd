import { router } from '@/norvane-df/router'

type AccountPage = 'account' | 'forgot-Password' | 'mobile' | 'phone' | 'register'

/** Opens another page that leads to an account, with the number that has been typed. */
export const openWith = (mobile: string, page: AccountPage) =>
  router.push({ path: `/pages/module/auth/${page}`, query: { mobile } })
