/*
 * Walks through the sample pages: the guide and its menu, the pickers, the small test window, the
 * drawer, the live show and the payment page. The tests use visible texts where they can, and turn
 * to the page stack, the windows or the store for what the page doesn't show, such as whether a
 * window is up.
 */
import { fireEvent } from '@testing-library/dom'
import { expect, test } from 'vitest'
import { useExtStore } from '@/norvane-df/store'
import { currentPage, pageStack } from '@/shell'
import { pressBackKey } from '@/shell/pages'
import { windowsOf } from '@/shell/windows'
import { currentPath, openPage, see, seeNot, tap } from '@/testing'

test('the guide leads to the menu, and that to every page without values', async () => {
  await openPage('/pages/example/index')
  await see('1 目录结构')
  await tap('调试菜单')
  await tap('/menu')
  await expect.poll(() => pageStack.length).toBe(3)
  // Covered pages stay in the document below the open one, so their cells have to be left out.
  const paths = [...document.querySelectorAll('.page:not(.covered) .van-cell')].map(
    ({ textContent }) => textContent,
  )
  expect(paths.slice(0, 2)).toEqual(['/pages/example/menu', '/pages/example/scan-code'])
  expect(paths.at(-1)).toBe('/norvane-df/pages/exception')
})

test('an item of a dictionary counts once it is confirmed', async () => {
  await openPage('/pages/example/filter')
  await see('不想要了', 'b')
  await tap('申请原因')
  await tap('其他')
  // A reset followed by 确定 brings back 不想要了, although 其他 had been tapped before it.
  await tap('重置')
  await tap('确定')
  await see('不想要了', 'b')
  await tap('申请原因')
  await tap('其他')
  await pressBackKey()
  await see('不想要了', 'b')
  // 其他 is not tapped again here. The back key left it marked in the picker without making it
  // count, and 确定 alone now takes it over.
  await tap('申请原因')
  await tap('确定')
  await see('其他', 'b')
  await see('5', 'b')
})

test('a region that is chosen in one picker shows in both', async () => {
  await openPage('/pages/example/filter')
  await tap('用法一')
  // Only the street is tapped, so province, city and district must already be chosen. Both pickers
  // show the same selection, one joined without a sign and one with hyphens.
  await tap('芝英镇')
  await tap('确定')
  await see('浙江省金华市永康市芝英镇')
  await see('浙江省-金华市-永康市-芝英镇')
})

test('the test window follows a finger, and comes back above the page that it belongs to', async () => {
  await openPage('/pages/example/plus-ability')
  const page = currentPage()!
  const [small] = windowsOf(page)
  await tap('打开测试窗')
  const box = await see('123213213213')
  // Plain objects with just two coordinates play the touches, so a handler that reads another
  // field of a Touch gets undefined here.
  const touch = (screenX: number, screenY: number) => [{ clientX: screenX, clientY: screenY } as Touch]
  fireEvent.touchStart(box, { touches: touch(200, 300) })
  fireEvent.touchMove(box, { changedTouches: touch(300, 400) })
  expect(small.place).toMatchObject({ right: '10px', bottom: '10px' })
  await tap('移动窗体')
  expect(small.place).toMatchObject({ right: '200px', bottom: '400px' })

  // Hidden first, so that `shown` can turn true again only through what happens after the move to
  // the next page.
  small.hide()
  await tap('去组件页')
  await expect.poll(currentPath).toBe('/pages/example/filter')
  await expect.poll(() => small.shown).toBe(true)
})

test('a wipe pulls out the drawer of a shop, and the back key closes it', async () => {
  await openPage('/pages/example/plus-ability')
  const area = (await see('GEO')).closest('main')!
  // The finger goes from 10 to 90, a wipe of 80 pixels to the right.
  fireEvent.touchStart(area, { touches: [{ clientX: 10 } as Touch] })
  fireEvent.touchEnd(area, { changedTouches: [{ clientX: 90 } as Touch] })
  await see('保证金管理')
  await pressBackKey()
  await seeNot('保证金管理')
})

test('the show goes on in a small window above the next page, until the user comes back', async () => {
  await openPage('/pages/example/live')
  // The whole list is compared, so a second video playing beside the first would fail the test,
  // too.
  const playing = () => [...document.querySelectorAll('video')].map(video => video.getAttribute('src'))
  await expect.poll(playing).toEqual(['/media/live/901.m3u8'])
  await tap('五金Quellan官方')
  await see('进入直播间')
  expect(currentPath()).toBe('/pages/example/filter')
  await expect.poll(playing).toEqual(['/media/live/901.m3u8'])
  await pressBackKey()
  await see('五金Quellan官方')
  // Coming back must also clear the store's flag for the small window, not just bring the page
  // into view.
  expect(useExtStore().floatWinInfo.show).toBe(false)

  await tap('小窗播放')
  await seeNot('五金Quellan官方')
  await tap('关闭直播小窗')
  await see('五金Quellan官方')
})

test.each(['微信支付', '支付宝支付'])('nobody can pay the sample order by %s', async service => {
  await openPage('/pages/example/payment')
  await tap(service)
  await see(/浏览器里不能使用/)
  await tap('返回五金Quellan')
  await seeNot(/浏览器里不能使用/)
})
