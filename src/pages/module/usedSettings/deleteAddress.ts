import type { Id } from '@/api'
import { $http } from '@/norvane-df/request'
import { showModal } from '@/shell'
import { renewPickedAddress } from '../used/pickedAddress'

/** Asks before an address is deleted, and tells whether it is. */
export const deleteAddress = (id: Id) =>
  showModal({
    content: '确定要删除该地址吗？',
    confirmText: '确认',
    async step() {
      await $http('usedAddress.secondhandOrder', {}, {}, [id])
      renewPickedAddress(id)
    },
  })
