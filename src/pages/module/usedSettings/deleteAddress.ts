/*
 * Deletes one address once the user has confirmed, then has the picked address renewed for that
 * id.
 */
import type { Id } from '@/api'
import { isSameId } from '@/api/codes'
import { $http } from '@/norvane-df/request'
import { showModal } from '@/shell'
import { findRow } from '@/util/findRow'
import { orGone } from '@/util/useActions'
import { renewPickedAddress } from '../used/pickedAddress'

/** Asks before an address is deleted, and tells whether it is. */
export const deleteAddress = (id: Id) =>
  showModal({
    content: '确定要删除该地址吗？',
    confirmText: '确认',
    async step() {
      await orGone($http('usedAddress.secondhandOrder', {}, {}, [id]), async () => {
        const left = await findRow(
          page => $http('usedAddress.receiveAddressList', page),
          row => isSameId(row.id, id),
        )
        // A found row becomes a list of one; without one, `rows` is as empty as `left`.
        return { rows: left && [left] }
      })
      // Not reached when the deletion rejects.
      renewPickedAddress(id)
    },
  })
