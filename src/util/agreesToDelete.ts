import { showModal } from '@/shell'

/** Several goods are gone for good by one tap, so the buyer is asked first. */
export const agreesToDelete = async (count: number) =>
  count < 2 || showModal({ content: `是否删除选中的${count}件商品？` })
