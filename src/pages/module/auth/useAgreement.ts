import { ref } from 'vue'
import { showToast } from '@/shell'

/** The agreement gate: an action goes on only with consent. */
export function useAgreement() {
  const agreed = ref(false)

  function hasAgreed() {
    if (!agreed.value) showToast('请先阅读，并同意用户协议和隐私协议')
    return agreed.value
  }

  return { agreed, hasAgreed }
}
