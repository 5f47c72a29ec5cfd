import { buildRoute, currentPage, dismissDialog, pageStack, type PageRow } from '@/shell'
import { LoginNeeded, setLoginHandler } from './request'
import { router } from './router'
import { useUserStore } from './store/user'
import { appInitError, appLogRecord, hotfix } from './utils/log-report'

interface ExceptionRecord {
  code: number
  /** The cause as it was caught. */
  msg?: unknown
}

/** Framework failures with a fixed reaction. */
export const ExceptionCode: Record<number, { desc: string; handler: (record: ExceptionRecord) => void }> = {
  1001: { desc: '请求前未登录时拦截异常', handler: handleExcepationLogin },
  1002: { desc: '请求后响应拦截异常', handler: handleExcepationLogin },
  1003: { desc: '热更新异常', handler: handleExcepationHotfix },
  1004: { desc: 'APP加载异常', handler: handleExcepationInit },
}

export function handleExcepation(record: ExceptionRecord) {
  const reaction = ExceptionCode[record?.code]
  if (!reaction) throw record
  reaction.handler(record)
}

const isOfLogin = ({ path }: PageRow) => path.startsWith('/pages/module/auth/')

/**
 * Several calls can be refused at once; the login page is opened, and what is typed there kept. So it is in the other pages
 * that lead to a login, unless there is one below them that needs it.
 */
export async function handleExcepationLogin({ code }: Pick<ExceptionRecord, 'code'>) {
  const user = useUserStore()
  const page = currentPage()
  // A login that isn't there has been ended by the user, unless there has been none: he has followed a link then.
  const isWanted = code === 1002 || !user.user.userId
  // Tab pages are at hand anyway, and those with a name are the start's, as all pages of the login are.
  const isOfStart = page?.row.name || (page && isOfLogin(page.row))
  if (isWanted && page && !page.row.tab && !isOfStart) {
    user.SET_NAVIGATOR(buildRoute(page.row.path, page.query))
  }
  await user.FedLogOut()
  if (pageStack.length && pageStack.every(({ row }) => isOfLogin(row))) return
  // Nobody waits any more for the answer to what a page was asking.
  while (dismissDialog()) continue
  await router.restartAt({ name: 'login' })
}

export function handleExcepationHotfix({ msg }: ExceptionRecord) {
  hotfix(appLogRecord('升级过程中发生未知异常', msg))
}

export function handleExcepationInit({ msg }: ExceptionRecord) {
  // The login page has been opened already.
  if (msg instanceof LoginNeeded) return
  void router.restartAt({ name: 'exception' })
  appInitError(appLogRecord('APP启动过程发生异常', msg))
}

setLoginHandler(handleExcepation)
