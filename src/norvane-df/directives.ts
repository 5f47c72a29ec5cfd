import type { Directive } from 'vue'
import { showToast } from '@/shell'
import { $auth } from './utils/auth'

/** Takes an element out of the page, once, when the user lacks all that it asks for. */
const keptFor = (
  isAllowed: (names: string[]) => boolean,
  complaint: string,
): Directive<HTMLElement, string[]> => ({
  mounted(element, { value }) {
    if (!Array.isArray(value) || !value.length) throw new Error(complaint)
    if (!isAllowed(value)) element.remove()
  },
})

/** Ignores further taps for a while, 3 seconds unless a time is given. */
const preventReClick: Directive<HTMLElement, number | undefined> = {
  mounted(element, { value }) {
    element.addEventListener('click', () => {
      if (element.classList.contains('disableClick')) return
      element.classList.add('disableClick')
      if (element instanceof HTMLButtonElement) showToast('正在处理，请稍候')
      setTimeout(() => element.classList.remove('disableClick'), value || 3000)
    })
  },
}

export const directives = {
  hasRole: keptFor($auth.hasRoleOr, '请设置角色权限标签值'),
  hasPermi: keptFor($auth.hasPermiOr, '请设置操作权限标签值'),
  preventReClick,
}
