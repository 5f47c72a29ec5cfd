/*
 * Drives the publishing page as a seller would, against a sandbox back end whose calls can be made
 * to fail, hang or lose their answer. Most tests open a page below first, so that closing the form
 * can be seen as a return to it. They check the texts on screen, and where these can't prove
 * enough, the calls that were sent or the listings that exist afterwards. An app ended by the
 * phone is imitated by copying the stored form, leaving the page, which clears it, and putting the
 * copy back before the page is opened again.
 */
import userEvent from '@testing-library/user-event'
import { expect, test } from 'vitest'
import { nextTick } from 'vue'
import { usedExamples } from '../../../../sandbox/secondhand/examples'
import type { SecondhandGoodsForm } from '@/api/records/listing'
import { ListingStatus } from '@/api/records/secondhand'
import { $http } from '@/norvane-df/request'
import { pageStack, pushPage, replacePage, storage } from '@/shell'
import { findTarget, pressBackKey } from '@/shell/pages'
import { addPhoto, currentPath, openPage, see, seeNot, tap, type, whenFree } from '@/testing'
import { fieldsOf, listingBody } from './listingForm'
import { newListing, saveListing } from './release'

const path = '/pages/module/usedReleaseGoods/publish'
const below = '/pages/system/system'
const { own } = usedExamples

async function typeKeys(keys: string) {
  for (const key of keys) await tap(key)
}

test('a goods is offered with a photo, a category, a price and the freight', async () => {
  const sandbox = await openPage(below)
  await pushPage(path)
  // Nothing is filled in yet, so the first try has to end at the check of the title and send
  // nothing; the count of calls at the end relies on that.
  await tap('发布')
  await see('请填写商品标题！', '.problem')
  await type(/^描述一下宝贝/, '闲置冲击钻')
  await addPhoto(/添加优质/, '上传照片')
  await see(/添加更多/)
  await tap(/^发货地/)
  await tap('请选择')
  for (const region of ['浙江省', '金华市', '永康市', '确定']) await tap(region)
  // The field now shows the choice; tapping it reopens the picker, which must offer the
  // neighbouring counties again and not start empty.
  await tap('浙江省金华市永康市')
  await see('义乌市')
  await tap('确定')
  await tap('请选择')
  // On some phones a touch gives a button no focus.
  ;(await see('搜索', 'button')).click()
  await see('发布历史')
  await tap('一级类目')
  await tap('五金工具')
  await tap('手动工具')
  await see('确定选择')
  // Two of the three levels are chosen here, which is not enough: confirming must ask for the
  // third.
  await tap('确定选择')
  await see('请选择三级类目')
  await tap('螺丝刀')
  await tap('确定选择')
  await see('五金工具/手动工具/螺丝刀')
  await tap('几乎全新')
  await type('点击输入件、盒、箱、捆、个等', '把')
  await type('请输入库存数量', '3')
  await tap('请选择生产日期')
  await tap('确定')
  await tap('¥ 0.00')
  await typeKeys('8.5')
  // Another one has a real keyboard.
  const price = (await see('价格', 'h2, h3')).closest<HTMLElement>('[role="dialog"]')!
  // user-event sends keys to the focused element, so the dialog itself needs the focus. The amount
  // then goes from 8.5 to 8.51, back to 8.5 and on to 8.50, and Enter confirms it.
  price.focus()
  await userEvent.keyboard('1{Backspace}0{Enter}')
  await see('¥ 8.50')
  await tap('邮寄（运费未填）')
  await tap('快递')
  await tap('包邮')
  await tap('确定')
  await see('快递(包邮)')
  // With a lost answer the listing is saved but the page isn't told. It has to find that out
  // itself and still report success.
  await sandbox.fail({ key: 'release.createRelease', how: 'lost answer', times: 1 })
  await tap('发布')
  await see('发布成功')
  await expect.poll(currentPath).toBe(below)
  // An empty rest proves that the call was sent just once; a second one would have put the goods
  // on sale twice.
  const [{ body }, ...others] = await sandbox.calls({ key: 'release.createRelease' })
  expect(others).toEqual([])
  expect(body).toMatchObject({
    id: null,
    title: '闲置冲击钻',
    countyId: 330784,
    finenessId: 2,
    stock: '3',
    salePrice: '8.50',
    oriSalePrice: null,
    sendGoodsWay: '2',
    freightPaymentWay: '2',
    freightPaymentPrice: null,
    goodsMainImages: [{ sort: 0, type: 'image' }],
  })

  // Another one like it isn't on sale yet, though its twin is.
  const release = newListing()
  // Both tries go through the same release, with the title and price of the listing that is on
  // sale already. Only the comparison with the newest id from before can tell the two apart.
  const offer = () => release({ listing: body as SecondhandGoodsForm, as: 'onSale' })
  await sandbox.fail({ key: 'release.createRelease', how: 'no answer', times: 1 })
  // Nothing was saved this time. Taking the twin for the new listing would make this try succeed
  // wrongly.
  await expect(offer()).rejects.toBeDefined()
  expect(await titlesOf(ListingStatus.onSale, '闲置冲击钻')).toHaveLength(1)
  await sandbox.fail({ key: 'release.createRelease', how: 'lost answer', times: 1 })
  // Now the listing is saved and only the answer is missing, so the search finds a row newer than
  // the twin and the step succeeds without a second call.
  await offer()
  expect(await titlesOf(ListingStatus.onSale, '闲置冲击钻')).toHaveLength(2)
})

async function titlesOf(goodsStatus: ListingStatus, goodsTitle: string) {
  // An empty title asks for the listings of that status whatever they are called. A page holds
  // nine rows, so longer lists are cut.
  const wanted = { goodsTitle, goodsStatus }
  const { rows } = await $http('releaseList.getSecGoodsInfoList', wanted, { pageNum: 1, pageSize: 9 })
  return rows.map(row => row.goodsTitle)
}

const description = /^描述一下宝贝/
/** The page has a button of the same name. */
const chooseDraft = async () => (await see('存草稿', '.van-action-sheet *')).click()
const valueOf = async (field: string | RegExp) => ((await see(field)) as HTMLInputElement).value

test('whoever leaves can keep a draft, also when the first try fails', async () => {
  const sandbox = await openPage(below)
  await pushPage(path)
  await tap('存草稿')
  await see('至少填写一条信息')
  // An untouched form has nothing to lose, so the back key closes it without a question.
  await pressBackKey()
  await expect.poll(currentPath).toBe(below)

  await pushPage(path)
  await type(description, '闲置')
  await tap('¥ 0.00')
  await see('想卖多少钱')
  // The key closes only what lies on top: first the price sheet, and further down the question
  // itself, which counts as staying on the page.
  await pressBackKey()
  await seeNot('想卖多少钱')
  // Not awaited, because the question that the key raises has to be answered while the key press
  // is still being handled.
  void pressBackKey()
  await see('要不要先存个草稿？')
  await pressBackKey()
  await seeNot('要不要先存个草稿？')
  expect(currentPath()).toBe(path)

  await sandbox.fail({ key: 'release.createGraft', how: 'code -1', times: 1 })
  void pressBackKey()
  await chooseDraft()
  await see('操作失败')
  // The refused draft must leave the page open with its text, and the next press of the key must
  // ask again.
  expect(await valueOf(description)).toBe('闲置')
  void pressBackKey()
  await see('要不要先存个草稿？')
  await tap('不保存')
  await expect.poll(currentPath).toBe(below)
})

test('a draft needs no list of the others', async () => {
  const sandbox = await openPage(below)
  // The list serves only to recognise a listing whose answer got lost. Its failure must neither be
  // shown to the seller nor keep the draft from being saved.
  await sandbox.fail({ key: 'releaseList.getSecGoodsInfoList', how: 'code -1' })
  await pushPage(path)
  await type(description, '闲置')
  await seeNot('操作失败')
  await tap('存草稿')
  await see('保存成功')
})

// Each row gives the text typed after the failed save, the notice on return and the newest drafts
// expected. Unchanged text counts as saved, so the form opens empty for another goods and two
// drafts result. Changed text stays in the form and is saved over the same draft, which leaves
// one.
test.each([
  ['beside the next one', '闲置角磨机\n', '上次填写的内容已保存', ['旧梯子三米', '闲置角磨机']],
  ['as he has corrected it since', '闲置角磨机 九成新', /之后修改的还没有提交/, ['闲置角磨机 九成新']],
])('a draft that was saved when the phone ended the app is there once, %s', async (_, text, told, titles) => {
  const sandbox = await openPage(below)
  const list = 'releaseList.getSecGoodsInfoList'
  await pushPage(path)
  // The back end trims it.
  await type(description, '闲置角磨机\n')
  // The page asks for the newest listing once among those on sale and once among the drafts. Both
  // calls must be through before the list is made to fail, or they would use up the failure meant
  // for the later search.
  await expect.poll(() => sandbox.calls({ key: list })).toHaveLength(2)
  await sandbox.fail({ key: 'release.createGraft', how: 'lost answer', times: 1 })
  // The draft is saved, but the search for it fails as well, so the page can't know and has to
  // report an error.
  await sandbox.fail({ key: list, how: 'no answer', times: 1 })
  await tap('存草稿')
  await see('无法连接到服务器！')
  await whenFree('存草稿')
  await type(description, text)
  const kept = storage.get('usedListing')
  void pressBackKey()
  await tap('不保存')
  await expect.poll(currentPath).toBe(below)

  storage.set('usedListing', kept)
  await pushPage(path)
  await see(told)
  // Only the first case finds the field empty; in the second the corrected text is back and must
  // not be overwritten.
  if (!(await valueOf(description))) await type(description, '旧梯子三米')
  await tap('存草稿')
  await see('保存成功')
  // Newest drafts come first, and the seller may have older ones, so only the head of the list is
  // compared.
  expect((await titlesOf(ListingStatus.draft, '')).slice(0, titles.length)).toEqual(titles)
})

test('a listing that is changed shows when it is there, and asks before the change is lost', async () => {
  await openPage(below)
  await pushPage({ path, query: { editFlag: true, goodsId: own.goodsId } })
  expect(await valueOf(description)).toBe(own.title)
  await pressBackKey()
  await expect.poll(currentPath).toBe(below)

  // The same page is opened from an address in text form, where the flag and the id arrive as
  // strings.
  await pushPage(findTarget(`${path}?editFlag=true&goodsId=${own.goodsId}`)!)
  expect(await valueOf(description)).toBe(own.title)
  await type('请输入品牌名称', '东成')
  await type('请输入库存数量', '5')
  const key = `usedListing-${own.goodsId}`
  const draft = storage.get(key)
  // As a draft it would no longer be on sale.
  await seeNot('存草稿')
  void pressBackKey()
  await see('确定要退出发布吗？')
  await tap('确定退出')
  await expect.poll(currentPath).toBe(below)

  // The app has ended meanwhile, pieces are sold, and the price is cut.
  const { data } = await $http('releaseList.getViewEditGoodsInfoDetail', {}, {}, [own.goodsId])
  const changed = { ...data, stock: '1', salePrice: '0.01', loadedStock: undefined }
  // Saved past the page, as another device would do it, so the stored form is now older than the
  // listing.
  await saveListing({ listing: listingBody(fieldsOf(changed), changed), as: 'onSale' })
  storage.set(key, draft)
  await pushPage({ path, query: { editFlag: true, goodsId: own.goodsId } })
  // The brand was changed only here and is kept, and the price was changed only there and is taken
  // over. The stock was changed on both sides: the 1 of the back end wins over the 5, and the
  // seller is told.
  expect(await valueOf('请输入品牌名称')).toBe('东成')
  expect(await valueOf('请输入库存数量')).toBe('1')
  await see('¥ 0.01')
  await see('部分内容后来有变化，请核对')
  await see(/您填的“5”没有保留/)
  await type('请输入库存数量', '4')
  await seeNot(/没有保留/)
})

test('what another phone changes in a listing that is open here stays, and it comes back on sale only after a question', async () => {
  await openPage(below)
  await pushPage({ path, query: { editFlag: true, goodsId: own.goodsId } })
  await type('请输入品牌名称', '东成')
  const load = async () => (await $http('releaseList.getViewEditGoodsInfoDetail', {}, {}, [own.goodsId])).data
  const data = await load()
  await saveListing({ listing: { ...listingBody(fieldsOf(data), data), quality: '两年' }, as: 'onSale' })
  await $http('releaseList.goodsOffShelf', {}, {}, [own.goodsId])
  await tap('发布')
  await see('宝贝已在别处下架，确定继续吗？')
  // Declining the question sends nothing and leaves the form open; the button has to become free
  // before the second try.
  await tap('取消')
  expect(currentPath()).toBe(path)
  await whenFree('发布')
  await tap('发布')
  await tap('确定')
  await see('发布成功')
  const now = await load()
  // Each side changed another field, and neither change may undo the other.
  expect(now).toMatchObject({ brand: '东成', quality: '两年' })
  expect(Number(now.goodsStatus)).toBe(ListingStatus.onSale)
})

test('what is offered again has no draft, and is left only after a question', async () => {
  const sandbox = await openPage(below)
  await pushPage({ path, query: { editFlag: true, OnShelfFlag: true, goodsId: own.goodsId } })
  await see('发布')
  await seeNot('存草稿')
  void pressBackKey()
  await tap('我再想想')
  expect(currentPath()).toBe(path)
  // A refusal is yet to come, perhaps.
  await sandbox.fail({ key: 'release.createRelease', how: 'slow', ms: 300, times: 1 })
  await tap('发布')
  // The call is still under way. Closing now would lose the form if the answer were a refusal, so
  // the key must do nothing.
  await pressBackKey()
  expect(currentPath()).toBe(path)
  await see('发布成功')
  await expect.poll(currentPath).toBe(below)
  expect((await sandbox.calls({ key: 'release.createRelease' }))[0].body).toMatchObject({ id: own.goodsId })
})

test('whoever taps both buttons saves once', async () => {
  const sandbox = await openPage(below)
  const { data } = await $http('releaseList.getViewEditGoodsInfoDetail', {}, {}, [own.goodsId])
  // Turned into a draft first, since a listing on sale offers no button for drafts.
  await saveListing({ listing: listingBody(fieldsOf(data), data), as: 'draft' })
  await pushPage({ path, query: { editFlag: true, goodsId: own.goodsId } })
  const draft = await see('存草稿')
  await sandbox.fail({ key: 'release.createRelease', how: 'slow', ms: 300, times: 1 })
  await tap('发布')
  await nextTick()
  draft.click()
  await expect.poll(currentPath).toBe(below)
  // The one call is the preparation above, so the click on the second button has sent nothing.
  expect(await sandbox.calls({ key: 'release.createGraft' })).toHaveLength(1)
})

test('whoever may not sell yet is led to the application, and finds what is filled in once he may', async () => {
  const mobile = '13800000005'
  const sandbox = await openPage(path, { as: mobile })
  await type(description, '闲置')
  await tap('发布')
  await see('您还没有认证哦～')
  await tap('去认证')
  // The form stays open beneath the application, which is how its content is still there
  // afterwards.
  await expect
    .poll(() => pageStack.map(({ row }) => row.path))
    .toEqual([path, '/pages/module/usedAuth/apply'])

  await sandbox.moveApplication({ mobile, state: 'FINISHED' })
  await replacePage('/pages/module/usedAuth/result')
  await tap('继续发布')
  await expect.poll(currentPath).toBe(path)
  expect(await valueOf(description)).toBe('闲置')
})

test('what is filled in outlasts an app that the phone ends, and a granted right counts at once', async () => {
  const mobile = '13800000005'
  const sandbox = await openPage(below, { as: mobile })
  await pushPage(path)
  await type(description, '闲置')
  const draft = storage.get('usedListing')
  void pressBackKey()
  await tap('不保存')
  await expect.poll(currentPath).toBe(below)
  expect(storage.get('usedListing')).toBeUndefined()

  storage.set('usedListing', draft)
  await pushPage(path)
  expect(await valueOf(description)).toBe('闲置')
  await sandbox.moveApplication({ mobile, state: 'FINISHED' })
  await tap('发布')
  // A complaint about the form, and no longer about the missing right, shows that the right is not
  // remembered from when the page was opened.
  await see('请请将发货地选择完整！', '.problem')
})
