import type { GoodsDetail } from '@/api/records/goodsDetail'
import { router } from '@/norvane-df/router'
import { chatCard } from './goodsTexts'

/** Opens the chat with the customer service, where the goods is ready to be shown. */
export const askService = (goods?: GoodsDetail) =>
  router.push({ path: '/pages/module/customerService/index', query: goods && { ...chatCard(goods) } })
