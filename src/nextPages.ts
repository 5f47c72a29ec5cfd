import { componentAt } from './componentAt'
import { whenIdle, type PagePath, type PageRow } from './shell'
import { firstPictures } from './util/firstPictures'

/** Where most buyers go on to, and what tells them of a form that is sent: the line may break right after that. */
const nextPages: { [Path in PagePath]?: PagePath[] } = {
  '/pages/module/auth/mobile': ['/pages/module/auth/mobile-verifycode'],
  '/pages/module/index/index': [
    '/pages/module/recommend/search-input',
    '/pages/module/commodity/goods-detail',
  ],
  '/pages/module/recommend/search-input': ['/pages/module/recommend/search-result'],
  '/pages/module/recommend/search-result': ['/pages/module/commodity/goods-detail'],
  '/pages/module/commodity/goods-detail': ['/pages/module/order/confirm'],
  '/pages/module/purchase/purchase_tabbar': ['/pages/module/order/confirm'],
  '/pages/module/order/confirm': ['/pages/module/order/cashier'],
  '/pages/module/me/me': ['/pages/module/order/order'],
  '/pages/module/order/postSales/apply': ['/pages/module/order/postSales/list'],
  '/pages/module/usedAuth/apply': ['/pages/module/usedAuth/result'],
}

/** Has their code come while the buyer reads or types: on a slow line he would wait seconds for it. */
export function fetchNextPages({ path }: PageRow) {
  const next = nextPages[path]
  if (!next) return
  whenIdle(async () => {
    // The first tap may lead anywhere else, too.
    void import('./componentFiles').catch(() => {})
    await firstPictures()
    for (const page of next) componentAt(page).catch(() => {})
  })
}
