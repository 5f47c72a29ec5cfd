/*
 * Holds the route table and the bottom bar of the app, as data at run time and as types at compile
 * time. Rows are short tuples grouped by directory; area joins directory and file into a path and
 * fills in the defaults, while PageOf and Setting work out the same result for the compiler. What
 * a page takes travels through takes as a type and leaves no trace in the table itself. Both lists
 * are built once, when the module loads, from the helpers declared below them, and the overlay
 * windows of a page come in ready-made from the windows table.
 */
import type { Id } from './api'
import type { AddressRecord } from './api/records/address'
import type { AftersalesKind } from './api/records/aftersales'
import type { ActivityQuery } from './api/records/campaign'
import type { ChatGoodsCard, ChatPeerInfo, ChatRecord, ChatWindowQuery } from './api/records/chat'
import type { ConfirmGoodsListQuery, ConfirmQuery } from './api/records/confirmation'
import type { SeenGoods } from './api/records/goods'
import type { LiveForecastQuery } from './api/records/live'
import type { OrderQuery, OrderedGoods, PaidOrders } from './api/records/order'
import type { FilledActivity } from './api/records/promotion'
import type { SearchAgain, SearchStart } from './api/records/search'
import type { ListingQuery, SecondhandGoodsItem, SecondhandSearchStart } from './api/records/secondhand'
import type { ShopZoneQuery } from './api/records/shop'
import type { PageRow, PlainPath, TabRow } from './shell'
import { windows } from './windows'

/** The pages that lead to an account hand on the number that was typed on another of them. */
interface TypedMobile {
  /**
   * Optional, so these pages open just as well before a number has been typed. The page
   * mobile-verifycode doesn't share this type: it demands a `phone`, so a number that is handed on
   * to it needs the other key.
   */
  mobile?: string
}

/**
 * Every page of the app: its name in the directory, its title, its settings. A page is the component
 * at its path; a path without a row is no page. Areas stand in the order of the app, the framework's
 * own pages last; the first row is the entry page.
 */
export const pages = [
  ...area('/norvane-df/pages', [['init', 'init', { name: 'init', aliasPath: '/' }]]),
  ...area('/pages/example', [
    ['index', '开发规范', { name: 'demo', meta: { auth: true } }],
    ['filter', '组件使用'],
    ['live', 'live'],
    ['menu', '菜单调试用'],
    ['scan-code', '扫码'],
    ['sign', '签名'],
    ['sign-demo', '签名demo', takes<{ src?: string }>()],
    ['plus-ability', '原生能力', { windows: windows.sample }],
    ['payment', '支付'],
  ]),
  ...area('/pages/module/activity/collection', [
    ['goods', '产品聚合页', takes<{ activityId: Id }>()],
    ['shops', '店铺聚合页', takes<{ activityId: Id }>()],
    ['findGoods', '发现好货'],
    ['couponCenter', '', { pull: true }],
    ['compositeMarket', '', takes<{ activityId: Id }>({ pull: true })],
    ['brandSearch', '', takes<{ activityId: Id }>({ pull: true })],
  ]),
  ...area('/pages/module/activity/collection/street', [
    [
      'index',
      '',
      takes<{ comprehensiveId: Id; streetId: Id; streetName: string; categoryId?: Id }>({ pull: true }),
    ],
  ]),
  ...area('/pages/module/activity', [
    ['newArrival', '新品上架'],
    ['depreciate', '降价商品'],
  ]),
  ...area('/pages/module/auth', [
    ['account', '注册', takes<TypedMobile>()],
    ['phone', '登录', takes<TypedMobile>()],
    ['mobile', '手机号登录', { ...takes<TypedMobile>(), name: 'login' }],
    ['mobile-verifycode', '手机号验证码登录', takes<{ phone: string }>()],
    ['register', '注册', takes<TypedMobile>()],
    ['forgot-Password', '忘记密码', takes<TypedMobile>()],
  ]),
  ...area('/pages/module/authentication', [['attestation', '认证']]),
  ...area('/pages/module/classify', [
    ['classify', '', { tab: true, noBounce: true }],
    ['classList', '分类综合推荐', takes<{ item: { goodsCategoryId: Id }; words?: string }>({ pull: true })],
  ]),
  ...area('/pages/module/commodity', [
    [
      'goods-detail',
      '商品详情',
      takes<{ id: Id; spuCode?: string; searchwords?: string; goodsIndex?: Id; seen?: SeenGoods }>({
        pull: true,
        noBounce: true,
      }),
    ],
    ['goods-Specifications', '商品规格', takes<{ id: Id }>()],
    ['collectionGoods', '店铺热销商品', takes<SeenGoods & { sellerId: Id }>()],
  ]),
  ...area('/pages/module/communication', [
    ['chat-list', '消息', { meta: { isHome: true } }],
    ['search/client-search', '搜索联系人'],
    ['search/chat-search', '搜索聊天记录', takes<ChatPeerInfo>()],
    ['search/goods-search', '搜索商品'],
    ['search/store-search', '搜索店铺'],
    ['chat-window', '聊天窗口', takes<ChatWindowQuery>({ keyboardResizes: true, background: '#fff' })],
    ['retransmission', '转发列表', takes<{ contentData: ChatRecord; buyerInfo: ChatPeerInfo }>()],
    ['send-order', '发送订单', takes<{ data: ChatPeerInfo }>()],
    ['send-after-order', '发送售后订单', takes<{ data: ChatPeerInfo }>()],
  ]),
  ...area('/pages/module/customerService', [
    [
      'index',
      'Quellan专属客服',
      takes<{ name?: string } | ChatGoodsCard>({ keyboardResizes: true, background: '#fff' }),
    ],
  ]),
  ...area('/pages/module/deepSeek', [
    ['index', 'Quellan专属客服', takes<{ name?: string }>({ keyboardResizes: true, background: '#fff' })],
  ]),
  ...area('/pages/module/factoryDelivery', [
    ['index', '', { pull: true }],
    ['search-input', '', takes<SearchAgain>()],
  ]),
  ...area('/pages/module/familyAccount', [
    ['index', '我的亲情账号', { pull: true, background: '#ffffff' }],
    ['bind', '亲情账号绑定', { background: '#ffffff' }],
    ['untie', '解除绑定', takes<{ mobile: string }>({ background: '#ffffff' })],
    ['detail', '亲情账号绑定', takes<{ id: Id }>({ background: '#ffffff' })],
  ]),
  ...area('/pages/module/index', [
    ['index', '首页', { name: 'home', tab: true, pull: true, windows: windows.home }],
    ['goods-classify', '一级分类', takes<{ classify?: string; objectId?: Id }>()],
    ['local', '一级分类'],
  ]),
  ...area('/pages/module/live', [
    // Whoever opens it in the app names the show in the store, a link from outside names it here.
    ['live', '', takes<{ activityId?: Id }>({ windows: windows.live })],
    ['end', '关闭直播', takes<{ avatar: string }>()],
    ['forecast', '', takes<LiveForecastQuery>({ windows: windows.forecast })],
    [
      'endGoods',
      '直播商品',
      takes<{ activityId: Id; imgUrl: string; name: string; activityDescription: string }>(),
    ],
    ['liveList', '直播商品'],
  ]),
  ...area('/pages/module/lotteryDraw', [['lottery-draw', '抽奖']]),
  ...area('/pages/module/market', [['market', 'Quellan市场', { tab: true, pull: true }]]),
  ...area('/pages/module/me/activeprocess', [
    ['activeprocess', '活动进度', takes<{ activityId?: Id }>()],
    ['activeProcessdDetail', '活动进度详情', takes<{ activity: FilledActivity }>()],
    ['activityrule', '活动规则', takes<{ id: Id }>()],
    ['lastMonthRecord', '上月记录'],
  ]),
  ...area('/pages/module/me/address', [
    ['address', '地址管理', takes<{ clickevent?: 1 }>({ pull: true })],
    ['add', '添加地址'],
    ['edit', '编辑地址', takes<{ type: AddressRecord }>()],
  ]),
  ...area('/pages/module/me/bill', [
    ['beans', '我的Kelbo', { pull: true }],
    ['record', 'Kelbo记录', { pull: true }],
    ['roles', 'Kelbo规则'],
    ['coupon', '优惠券', { pull: true }],
    ['bill', '账单'],
    ['help', '帮助中心', { pull: true }],
    ['help-details', '帮助详情', takes<{ id: Id }>()],
    ['help-list', '帮助分类', takes<{ id: Id }>()],
    ['recommend-friends', '推荐好友', { pull: true }],
  ]),
  ...area('/pages/module/me/logout', [
    ['logout', '账号注销'],
    ['logout-handle', '账号注销处理'],
    ['logout-result', '账号注销成功'],
  ]),
  ...area('/pages/module/me/message', [
    ['service', '服务消息', { pull: true }],
    ['system', '系统消息', { pull: true }],
    ['consult', '咨询回复', { pull: true }],
    ['consult-detail', '咨询回复详情', takes<{ id: Id }>({ pull: true })],
    ['system-detail', '系统消息详情', takes<{ id: Id }>()],
    ['service-detail', '服务消息详情', takes<{ id: Id }>()],
  ]),
  ...area('/pages/module/me', [
    ['me', '个人中心', { tab: true, pull: true, windows: windows.me }],
    ['message', '消息中心', { pull: true }],
    ['browsing-records', '浏览记录', { pull: true, noBounce: true }],
    ['consulting', '咨询留言'],
    ['sign-in', '签到页面'],
    ['choiceness', 'Kelbo页面'],
    ['real-name', '修改真实姓名', takes<{ realName: string; mobile: string }>()],
    ['QRCode', '我的二维码', takes<{ name: string; mobile: string }>()],
  ]),
  ...area('/pages/module/newUserActivity', [['index', '', { pull: true }]]),
  ...area('/pages/module/newuser', [
    ['exclusive', '新用户专享'],
    ['prefecture', '新用户专区'],
    ['share', '分享图片'],
    ['invitationRecord', '邀请记录'],
  ]),
  ...area('/pages/module/order', [
    ['cashier', '支付方式', takes<{ orderNo: string; orderId?: Id }>()],
    ['mergeCashier', '支付方式', takes<{ orderNumList: string[] }>()],
    ['pay-result', '支付结果', takes<PaidOrders>()],
    ['biiOrderDetails', 'Kelbo订单详情', takes<{ orderId: Id }>()],
    ['orderDetails', '订单详情', takes<OrderQuery>()],
    ['goods', '商品清单', takes<{ id: Id; orderNo: string }>()],
    ['goods-unpay', '商品清单', takes<ConfirmGoodsListQuery>()],
    ['postSales/goods-aftersale', '商品清单', takes<{ orderAftersalesId: Id }>()],
    ['order', '', takes<{ index?: number }>({ pull: true })],
    ['goodsSnapshoot', '', takes<{ id: Id }>({ pull: true })],
    ['transaction', '交易快照详情', takes<{ options: OrderedGoods }>()],
    ['confirm', '提交订单', takes<ConfirmQuery>()],
  ]),
  ...area('/pages/module/order/postSales', [
    ['apply', '申请售后', takes<{ orderId: Id; orderNo: string; goodsSkuId?: Id }>()],
    ['applyGoods', '添加售后商品'],
    ['list', '售后列表', { pull: true }],
    ['details', '添加售后商品', takes<{ orderAftersalesId: Id; buyerFamilyFlag?: boolean }>()],
    ['aftersale-record', '售后记录', takes<{ orderAftersalesId: Id } & AftersalesKind>()],
  ]),
  ...area('/pages/module/preferential', [['index', '天天特价', { pull: true, background: '#ffffff' }]]),
  ...area('/pages/module/purchase', [
    ['purchase_tabbar', '', takes<{ spuCode?: Id }>({ tab: true, pull: true, background: '#f5f6fa' })],
    ['purchase_empty', '', { pull: true, background: '#f5f6fa' }],
    ['after-purchase', '售后补货单', takes<{ orderAftersalesId: Id }>({ pull: true })],
    ['goodsLog', '常购商品清单', { pull: true }],
    ['sameGoods', '找同款', takes<SeenGoods & { rank3Id: Id; type: 0 | 1 }>({ pull: true })],
  ]),
  ...area('/pages/module/raffle', [
    ['index', '', { pull: true }],
    ['record', '', { pull: true }],
    ['instructions', '', takes<{ id: Id }>({ pull: true })],
    ['prizePool', '', takes<{ id: Id }>({ pull: true })],
    ['drawRecord', '', takes<{ id: Id }>({ pull: true })],
    ['details', '', takes<{ id: Id }>({ pull: true })],
  ]),
  ...area('/pages/module/recommend', [
    ['all-recommend-goods', '全部商品'],
    ['search-input', '搜索', takes<SearchAgain & { comprehensiveId?: Id }>()],
    ['search-result', '搜索结果', takes<SearchStart>({ pull: true })],
    ['image-search', '图片搜索', takes<{ url?: string }>()],
    ['seckill', '限时秒杀聚合页'],
    ['search-feedback', '搜索反馈', takes<{ searchWords: string }>()],
  ]),
  ...area('/pages/module/shop', [
    ['newshop', '新店推荐'],
    ['index', '', takes<{ id: Id }>({ pull: true })],
    ['activityarea', '活动专区', takes<ShopZoneQuery>()],
  ]),
  ...area('/pages/module/system', [
    ['setting', '系统设置'],
    ['cache', '清除缓存'],
    ['feedback', '意见反馈'],
    ['about', '关于我们'],
    ['security', '账户安全', { pull: true }],
    ['qualifications', '资质认证'],
    ['user-agreement', '用户协议'],
    ['privacy-agreement', '隐私协议'],
    ['business-sense', '生意经', { pull: true }],
    ['business-sense-detail', '生意经详情', takes<{ id: Id }>({ pull: true })],
    ['myCollection', '我的收藏', takes<{ tableIss?: 1 | 2 }>({ pull: true, noBounce: true })],
    ['Collection', '我的收藏-商品'],
    ['Collection-shop', '我的收藏-店铺'],
  ]),
  ...area('/pages/module/systemactivity', [['activity', '系统活动页', takes<ActivityQuery>()]]),
  ...area('/pages/module/usedAuth', [
    ['apply', '线上认证', takes<{ update?: 1 }>({ background: '#ffffff' })],
    ['agreement', '协议', { background: '#F8F9F7' }],
    ['result', '认证', { background: '#F8F9F7' }],
  ]),
  ...area('/pages/module/usedBought', [
    ['index', '我买到的', { pull: true, background: '#ffffff' }],
    ['details', '订单详情', takes<{ id: Id }>({ pull: true, background: '#F8F9F7' })],
  ]),
  ...area('/pages/module/usedClassify', [
    ['index', '一级分类', takes<{ id: Id; name: string }>({ background: '#ffffff' })],
  ]),
  ...area('/pages/module/usedConfirm', [
    ['confirm', '确认购买', takes<{ id: Id }>({ background: '#ffffff' })],
    ['address', '选择地址', { background: '#ffffff' }],
  ]),
  ...area('/pages/module/usedGoodsDetail', [
    ['index', '商品详情', takes<{ goodsId: Id }>({ pull: true, background: '#ffffff' })],
  ]),
  ...area('/pages/module/usedHome', [['index', '导航栏中转', { pull: true, background: '#ffffff' }]]),
  ...area('/pages/module/usedMine', [
    ['fans', '我的粉丝', { pull: true, background: '#ffffff' }],
    ['follower', '关注的人', { pull: true, background: '#ffffff' }],
    ['browse', '浏览', { pull: true, background: '#ffffff' }],
    ['enshrine', '收藏', { pull: true, background: '#ffffff' }],
    ['failure', '失效宝贝', takes<{ item: SecondhandGoodsItem }>({ pull: true, background: '#ffffff' })],
  ]),
  ...area('/pages/module/usedPayment', [
    ['payment', '支付方式', takes<{ orderId: Id; orderNo: string }>({ background: '#ffffff' })],
    ['result', '支付结果', takes<{ orderId: Id; orderNo: string }>({ background: '#F8F9F7' })],
  ]),
  ...area('/pages/module/usedProperty', [['index', '我赚到的', { pull: true, background: '#ffffff' }]]),
  ...area('/pages/module/usedReleaseGoods', [
    ['publish', '发布宝贝', takes<ListingQuery>()],
    ['goodsList', '', { pull: true }],
    ['detail', '', takes<{ goodsId: Id }>({ pull: true, background: '#ffffff' })],
    ['search', '发布搜索'],
    ['search-result', '', takes<{ words: string }>({ pull: true })],
  ]),
  ...area('/pages/module/usedSearch', [
    [
      'usedSearchInput',
      '搜索页',
      takes<SearchAgain & { sellerId?: Id; goodsStatusTemp?: string }>({ background: '#ffffff' }),
    ],
    ['usedSearchRulse', '搜索结果页', takes<SecondhandSearchStart>({ pull: true, background: '#ffffff' })],
  ]),
  ...area('/pages/module/usedSettings', [
    ['index', '设置', { background: '#ffffff' }],
    ['addressManagement', '地址管理', takes<{ select?: true }>({ background: '#ffffff' })],
    ['addAddress', '添加地址', { background: '#ffffff' }],
    ['editAddress', '编辑地址', takes<{ id: Id }>({ background: '#ffffff' })],
    ['returnAddress', '退货地址', { background: '#ffffff' }],
    ['updateNickname', '设置昵称', { background: '#F8F9F7' }],
    ['updateMobile', '联系电话', { background: '#F8F9F7' }],
  ]),
  ...area('/pages/module/usedShopHome', [
    ['homePage', '主页', takes<{ sellerId: Id }>({ background: '#ffffff' })],
  ]),
  ...area('/pages/module/usedSold', [
    ['index', '我卖出的', { pull: true, background: '#ffffff' }],
    ['details', '订单详情', takes<{ id: Id; preview?: true }>({ pull: true, background: '#F8F9F7' })],
  ]),
  ...area('/pages/module/vip', [
    ['index', 'Quellan会员中心', takes<{ id?: Id }>({ pull: true })],
    ['question', 'Quellan会员规则说明', { pull: true }],
  ]),
  ...area('/pages/system', [
    ['system', '系统设置'],
    ['about', '关于我们'],
    ['clear-cache', '缓存'],
    ['privacy-agreement', '隐私协议'],
    ['third-party-information', '第三方信息共享清单'],
    ['personal-information', '个人信息收集清单'],
    ['user-agreement', '用户协议'],
    ['security', '账户安全'],
    ['update-password', '账户安全'],
    ['feedback', '意见反馈'],
    ['webview', '外部链接', takes<{ url: string }>()],
  ]),
  ...area('/norvane-df/pages', [
    ['404', '404', { name: '404' }],
    ['webview', 'webview', takes<{ webviewPath: string }>()],
    ['exception', 'exception', { name: 'exception' }],
  ]),
]

/**
 * The same five paths carry `tab: true` in the table above, and nothing in this module compares
 * the two lists, so a tab that is added, moved or dropped has to be changed in both. The text is
 * written out here because it isn't the page's title: the page me is titled 个人中心 but its tab reads
 * 我的, and classify has an empty title but the tab 分类. The third value is the stem of two picture
 * names, which tab completes.
 */
export const tabs: TabRow[] = [
  tab('/pages/module/index/index', '首页', 'home'),
  tab('/pages/module/classify/classify', '分类', 'category'),
  tab('/pages/module/market/market', 'Quellan市场', 'market'),
  tab('/pages/module/purchase/purchase_tabbar', '进货单', 'cart'),
  tab('/pages/module/me/me', '我的', 'my'),
]

/** Its types tell the compiler every path, every name, and what each page takes. */
function area<Directory extends string, Name extends string, const Rows extends readonly Row<Name>[]>(
  directory: Directory,
  rows: Rows,
): PageOf<Directory, Rows[number]>[] {
  // The order of the spread matters. Title and meta stand first, so settings can replace them:
  // chat-list swaps the empty meta for `{ isHome: true }` as a whole, without merging. Path stands
  // last, so no setting can change it. A row without settings spreads undefined, which adds
  // nothing: filter under /pages/example becomes title 组件使用, an empty meta and the path
  // /pages/example/filter. The cast is needed because map gives each row the same wide type with a
  // plain string as path; the compiler therefore doesn't prove that PageOf agrees with this
  // object, and a change to one has to be repeated in the other.
  return rows.map(([file, title = '', settings]) => ({
    title,
    meta: {},
    ...settings,
    path: `${directory}/${file}`,
  })) as PageOf<Directory, Rows[number]>[]
}

/**
 * Partial, because a row states just what differs from the defaults. With Name left at never these
 * are settings without a page name, which is the form that takes accepts and returns; a row that
 * has a name fills the parameter in with its literal, such as 'home' or 'login'.
 */
type Settings<Name = never> = Partial<PageRow<string, Name>>
/**
 * A tuple goes by position, so a row that has settings but no title of its own still needs the
 * empty string in between, as couponCenter shows. The file may contain a slash:
 * 'postSales/goods-aftersale' in the area of /pages/module/order gives
 * /pages/module/order/postSales/goods-aftersale. A plain string type stands here for the file; the
 * exact literals survive because area declares Rows as a const type parameter, which spares the
 * rows an `as const`.
 */
type Row<Name> = readonly [file: string, title?: string, settings?: Settings<Name>]

/**
 * Row is a bare type parameter, so the condition is applied to each member of the union
 * Rows[number] separately. That keeps a path together with its own name and values; taken as one,
 * the files, names and values of an area would mix. The row mobile under /pages/module/auth
 * becomes PageRow<'/pages/module/auth/mobile', 'login', TypedMobile>, while agreement under
 * /pages/module/usedAuth has neither a name nor values and becomes
 * PageRow<'/pages/module/usedAuth/agreement', never, {}>. The template has to join its parts
 * exactly as area does at run time.
 */
type PageOf<Directory extends string, Row> = Row extends readonly [infer File extends string, ...infer Rest]
  ? PageRow<`${Directory}/${File}`, Setting<Rest, 'name', never>, Setting<Rest, 'takes', {}>>
  : never

/**
 * Rest is what follows the file, so `unknown` passes over the title and the second place holds the
 * settings. A row that ends with its title has one element too few for this pattern and gets the
 * default. So does a row whose settings lack the key, or have it merely as optional, since Record
 * demands the key: the result of `takes<{ id: Id }>({ pull: true })` yields { id: Id } for
 * 'takes', but falls back to never for 'name'.
 */
type Setting<Rest, Name extends string, Default> = Rest extends readonly [unknown, Record<Name, infer Value>]
  ? Value
  : Default

/** The settings of a page that is opened with values. These are for the compiler alone. */
function takes<Values extends object>(settings: Settings = {}) {
  // Returns the very object it was given; the property `takes` exists in the type and is undefined
  // when read at run time, so no code may rely on its value. The result is typed as general
  // Settings plus `takes`, which forgets the literals of the argument. A name passed in here would
  // therefore be lost to the compiler, and that is why the row mobile spreads the result and
  // writes `name: 'login'` beside it. The default of an empty object lets a page have values and
  // no other setting, as register does.
  return settings as Settings & { takes: Values }
}

/**
 * A function declaration, like area and takes, and it has to stay one: the lists above call all
 * three while the module is still loading. Declarations are hoisted and can be called by then,
 * whereas an arrow function in a const would throw a ReferenceError at the first row.
 */
function tab(path: PlainPath, text: string, icon: string): TabRow {
  // The digit marks the picture of a tab that isn't selected: 'home' gives
  // /static/tabbar/home1.png for the resting state and /static/tabbar/home.png for the selected
  // one. A new icon needs both files.
  return {
    path,
    text,
    icon: `/static/tabbar/${icon}1.png`,
    selectedIcon: `/static/tabbar/${icon}.png`,
  }
}
