import { back, showToast, useLater, type ToastIcon } from '@/shell'

/**
 * Ends a page whose work is done: `leaveWith('操作成功!')` tells so and goes back after a while, unless the user is
 * elsewhere by then. Touches wait meanwhile, so that nothing is sent twice. With nothing to tell it goes back at once.
 */
export function useLeaveWith() {
  const later = useLater()
  return (message: string, { after = 1000, steps = 1, icon = 'none' as ToastIcon } = {}) => {
    showToast(message, { icon, duration: after, mask: true })
    later(message || icon !== 'none' ? after : 0, () => back(steps))
  }
}
