/** What a shop's page can show, by the pictures of its buttons. */
export const shopTabs = [
  { id: 'shop', text: '店铺', icon: 'shop2', activeIcon: 'shop1' },
  { id: 'classification', text: '分类', icon: 'class', activeIcon: 'class2' },
  { id: 'all', text: '全部宝贝', icon: 'all1', activeIcon: 'all2' },
] as const

export type ShopTab = (typeof shopTabs)[number]['id']
