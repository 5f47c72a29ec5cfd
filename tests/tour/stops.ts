import type { Page } from 'playwright-core'
import type { RunningSandbox } from '../../sandbox'
import { seededAddresses } from '../../sandbox/seed/addresses'
import { examples } from '../../sandbox/seed/examples'
import { pages } from '../../src/pages'
import type { PagePath } from '../../src/shell'

/** What the tour looks at: a page, or something that opens on it. */
export interface Stop {
  path: PagePath
  /** The values that the page is opened with. */
  query?: Record<string, unknown>
  /** Something on it turns for ever, as a sample of waiting. */
  turns?: boolean
  /** Names what opens on the page, such as an overlay window or a pop-up. */
  showing?: string
  /** Turns the sandbox's switches before the page opens. */
  prepare?: (sandbox: RunningSandbox) => Promise<unknown>
  /** Opens what is to be seen, as a user does. */
  show?: (page: Page) => Promise<unknown>
}

/** Pages that need values, and what opens on pages. A page that needs nothing joins the tour by itself. */
const special: Stop[] = [
  { path: '/pages/example/index', turns: true },
  {
    path: '/pages/example/index',
    turns: true,
    showing: 'specifications to choose from',
    async show(page) {
      await page.locator('.sheet-samples').getByText('特价').tap()
      await page.getByText('立即购买').waitFor()
    },
  },
  {
    path: '/pages/module/commodity/goods-Specifications',
    query: { id: examples.sixtySpecifications.goodsId },
  },
  { path: '/pages/module/auth/mobile-verifycode', query: { phone: '13800000001' } },
  { path: '/pages/module/me/address/edit', query: { type: JSON.stringify(seededAddresses[1001][1]) } },
  {
    path: '/pages/system/system',
    showing: 'the news of a new version',
    prepare: sandbox => sandbox.announceUpdate({ version: '1.8.0' }),
    show: page => page.getByText('点击更新').tap(),
  },
]

const opensByItself = ({ path }: Stop) => !special.some(stop => stop.path === path && !stop.showing)

export const stops: Stop[] = [...pages.filter(opensByItself), ...special]
