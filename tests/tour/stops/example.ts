/*
 * Opens what the example pages offer: a filter, a drawer, a test window, a scanner and a cashier.
 */
import { findShop, shopImage } from '../../../sandbox/seed/shops'
import type { Stop } from '../stops'

export const stops: Stop[] = [
  {
    path: '/pages/example/filter',
    showing: 'the choice of an item',
    show: page => page.getByText('申请原因').last().tap(),
  },
  {
    path: '/pages/example/plus-ability',
    showing: 'the drawer',
    async show(page) {
      await page.locator('.page:not(.covered) main').evaluate(area => {
        // It has to stand inside the callback, which runs in the page and can't reach this
        // module's scope. The event doesn't bubble, so it is dispatched on `main` itself.
        const wipe = (name: string, clientX: number) =>
          area.dispatchEvent(
            Object.assign(new Event(name), { touches: [{ clientX }], changedTouches: [{ clientX }] }),
          )
        wipe('touchstart', 10)
        // From 10 to 90, the finger goes 80 pixels to the right.
        wipe('touchend', 90)
      })
      await page.getByText('保证金管理').waitFor()
    },
  },
  {
    path: '/pages/example/plus-ability',
    showing: 'the test window',
    show: page => page.getByText('打开测试窗').tap(),
  },
  { path: '/pages/example/scan-code', showing: 'the scanner', show: page => page.getByText('scanH5').tap() },
  { path: '/pages/example/sign-demo', query: { src: shopImage(findShop(3001)!) } },
  {
    path: '/pages/example/payment',
    showing: 'the cashier',
    show: page => page.getByText('支付宝支付').tap(),
  },
]
