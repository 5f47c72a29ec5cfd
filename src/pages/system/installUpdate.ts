import { handleExcepation } from '@/norvane-df/exception'
import { upgrade } from '@/norvane-df/utils/hotfix'
import { showToast } from '@/shell'

/** Installs new resources, by default those that were announced, and starts the app anew with them. */
export async function installUpdate(address?: string) {
  const outcome = await upgrade(address).catch(msg => handleExcepation({ code: 1003, msg }))
  if (outcome !== 1) showToast('升级失败，请重试')
}
