import { Permission } from '@/norvane-df/permission'
import { $http } from '@/norvane-df/request'
import { scanCode, showToast } from '@/shell'

const purpose = '通过相机拍摄，实现扫描二维码的功能;不授权此权限，不影响使用本app的其他功能'

/** A parcel's code carries one of these marks, at whatever place. */
export const isParcelCode = (code: string) => /PNO|ASPN/.test(code)

/** Lets the buyer scan a code: one of any kind, unless told otherwise. */
export async function scan(...wanted: Parameters<typeof scanCode>) {
  if (await new Permission('camera').check(purpose)) return scanCode(...wanted)
}

/** Lets the buyer scan the code on a parcel, and signs for it. Answers whether a parcel was signed for. */
export async function scanParcel(): Promise<boolean> {
  const code = await scan({ formats: ['qr_code'] })
  if (!code) return false
  if (!isParcelCode(code)) {
    showToast('请扫包裹码', { icon: 'error', duration: 3000 })
    return false
  }
  await $http('order.scan', {}, {}, [code], '签收中')
  showToast('签收成功', { duration: 3000 })
  return true
}
