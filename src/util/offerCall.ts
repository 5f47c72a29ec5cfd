import { $tools } from '@/norvane-df/utils/tools'
import { showActionSheet } from '@/shell'

/** Shows a number in a sheet, to be called with a tap. */
export async function offerCall(number: string) {
  if ((await showActionSheet([number], { description: '联系电话' })) === 0) await $tools.callPhone(number)
}
