import { refuse, type Answers } from '../answer'
import { goodsCards } from '../records/goodsCard'
import { searchGoods } from '../search'
import { categories } from '../seed/catalogue'

const most = 30

/** It can't see. The same picture always finds the same goods, another one probably others. */
export const pictureSearch = {
  'index.imagesearch': ({ buyer, files }) => {
    const picture = files.find(({ field }) => field === 'imageFile') ?? refuse('请选择图片')
    const { goodsCategoryId } = categories[picture.content.length % categories.length]
    return { data: goodsCards(searchGoods({ goodsCategoryId, salesAsc: 'desc' }).slice(0, most), buyer) }
  },
} satisfies Answers
