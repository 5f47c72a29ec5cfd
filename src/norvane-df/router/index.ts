import {
  back,
  currentPage,
  findNamedPage,
  isNavigating,
  pushPage,
  relaunch,
  replacePage,
  switchTab,
  type LeaveAnswer,
  type PageName,
  type PageRoute,
  type PageRow,
  type Target,
} from '@/shell'
import { useUserStore } from '../store/user'
import { getToken } from '../token'

/** Pages with a name need no values. */
type RouteLocation = PageRoute | { name: PageName }

/**
 * Navigation that is guarded: a page that needs a login leads to the login page without one, and the
 * path that is already open isn't opened again. The shell's own page operations know neither rule.
 */
export const router = {
  push: (to: RouteLocation) => pushPage(routeOf(to), { guard }),
  replace: (to: RouteLocation) => replacePage(routeOf(to), { guard }),
  replaceAll: (to: RouteLocation) => relaunch(routeOf(to), { guard }),
  pushTab: (to: RouteLocation) => switchTab(routeOf(to), { guard }),
  back,

  /** Relaunches in any case, whatever page is open and whatever it says. */
  async restartAt(to: RouteLocation) {
    const outcome = await relaunch(routeOf(to), { force: true })
    // The code of the exception page is always there.
    if (outcome === 'failed') await relaunch(routeOf({ name: 'exception' }), { force: true })
  },

  /** True while a navigation is under way; further ones are refused. */
  get $lockStatus() {
    return isNavigating()
  },
}

function guard({ path, meta }: PageRow): LeaveAnswer {
  if (path === currentPage()?.row.path) return false
  if (meta.auth && !getToken()) {
    useUserStore().SET_NAVIGATOR(path)
    return { ...targetOf('login'), NAVTYPE: 'replaceAll' }
  }
}

const routeOf = (to: RouteLocation) => (typeof to === 'object' && 'name' in to ? targetOf(to.name) : to)

function targetOf(name: PageName): Target {
  const page = findNamedPage(name)
  if (!page) throw new Error(`No page has the name ${name}.`)
  return { path: page.path } as Target
}
