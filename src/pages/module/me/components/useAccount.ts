import { reactive, watch } from 'vue'
import type { OrderStatusNum } from '@/api/records/member'
import { $http } from '@/norvane-df/request'
import { useUserStore } from '@/norvane-df/store'
import { onEvent, onPullDownRefresh, onShow } from '@/shell'

/**
 * What the back end tells of the buyer each time the page shows. Each value appears as soon as it comes, and stays
 * until the next one.
 */
export function useAccount() {
  const user = useUserStore()
  const account = reactive({
    mobile: '',
    name: '',
    orders: {} as Partial<OrderStatusNum>,
    coupons: undefined as number | undefined,
    kelbo: undefined as number | undefined,
    /** Unread messages of customer service. */
    messages: 0,
  })
  onEvent('unread_count_changed', () => void loadMessages())

  async function loadOrders() {
    account.orders = (await $http('bill.getOrderStatusNum')).data
  }
  async function loadCoupons() {
    const query = { pageNum: 1, pageSize: 1000 }
    account.coupons = (await $http('bill.getBuyerCouponRecord', { couponUseStatus: 0 }, query)).total
  }
  async function loadMessages() {
    account.messages = (await $http('service.getChatCount')).data
  }
  async function loadProfile() {
    const { user: person, buyer } = await $http('bill.getInfo')
    account.mobile = person.phonenumber
    account.name = buyer?.name ?? ''
  }
  async function loadKelbo() {
    account.kelbo = (await $http('bill.getBuyerKelbo')).data.availableNum
  }

  /** None waits for another one, nor fails with it. */
  const start = (...loads: (() => Promise<void>)[]) => loads.forEach(load => void load())
  const loadCounts = () => start(loadOrders, loadCoupons, loadMessages)
  const loadPerson = () => user.authFlag && start(loadProfile, loadKelbo)

  onShow(loadCounts)
  onPullDownRefresh(loadCounts)
  onShow(loadPerson)
  onPullDownRefresh(loadPerson)
  watch(() => user.authFlag, loadPerson)

  return { account, loadOrders }
}
