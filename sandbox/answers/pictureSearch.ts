import { refuse, type Answers } from '../answer'
import { searchGoods } from '../search/goods'
import { categories, goodsIn } from '../seed/catalogue'
import { foundGoods, goodsWithin } from './search'

const most = 30

const kinds = categories.flatMap(({ children }) => children.flatMap(second => second.children!))

/** It can't see. The same picture always finds the same goods, another one probably others. */
export const answers = {
  'index.imagesearch': ({ buyer, files, body }) => {
    const picture = files.find(({ field }) => field === 'imageFile') ?? refuse('请选择图片')
    const among = goodsWithin(body)
    const first = picture.content.length % kinds.length
    // A market that doesn't sell them has something like them.
    const kind = [...kinds.slice(first), ...kinds].find(
      ({ goodsCategoryId }) => goodsIn(goodsCategoryId, among).length,
    )
    const found = searchGoods({ goodsCategoryId: kind?.goodsCategoryId, salesAsc: 'desc' }, among)
    return { data: foundGoods(found.slice(0, most), buyer) }
  },
} satisfies Answers
