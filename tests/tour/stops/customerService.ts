import { examples } from '../../../sandbox/seed/examples'
import type { Stop } from '../stops'

const { goodsId, title, price: shopPrice, images, spuCode } = examples.ofFactory

/** A goods as its own page hands it to the customer service. */
const askedAbout = { goodsId, title, shopPrice, imageUrl: images[0], spuCode }

export const stops: Stop[] = [
  { path: '/pages/module/customerService/index', showing: 'a goods to send', query: askedAbout },
  {
    path: '/pages/module/customerService/index',
    showing: 'how to reach the agent',
    query: { name: '客服0086' },
    show: page => page.getByText('客服电话/微信').tap(),
  },
]
