import { refuse, type Answers } from '../answer'
import { searchGoods } from '../search'
import { categories } from '../seed/catalogue'
import { foundGoods, goodsWithin } from './search'

const most = 30

/** It can't see. The same picture always finds the same goods, another one probably others. */
export const pictureSearch = {
  'index.imagesearch': ({ buyer, files, body }) => {
    const picture = files.find(({ field }) => field === 'imageFile') ?? refuse('请选择图片')
    const { goodsCategoryId } = categories[picture.content.length % categories.length]
    const found = searchGoods({ goodsCategoryId, salesAsc: 'desc' }, goodsWithin(body))
    return { data: foundGoods(found.slice(0, most), buyer) }
  },
} satisfies Answers
