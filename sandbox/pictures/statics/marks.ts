/*
 * Gives the app's small pictures, such as icons, tags, avatars and progress bars, by their path.
 * The helpers from the parts run once while the map is built, and what they return is a function
 * that makes the SVG on each call. Paths that mean the same thing may share one drawing, as those
 * with coinMark do. Pictures for a chosen and an unchosen state are separate entries that mostly
 * differ in a filled icon against an outlined one and in a strong colour against the faint one, so
 * both need a change together. The index spreads this map first, so scenes and campaigns win where
 * a path occurs twice.
 */
import { dot, icon, panel, svg, words } from '../canvas'
import { thing } from '../goods'
import { drawChannel } from '../market/places'
import { toneOf, toneOfPlace } from '../market/tones'
import {
  brand,
  button,
  coinMark,
  entry,
  faint,
  highlight,
  ink,
  label,
  logo,
  mark,
  paleBrand,
  person,
  price,
  type Drawing,
} from './parts'

/**
 * Marks the open tab in the bar of the used goods, where the other tabs are faint, and also
 * colours the plus and the words on the light green disc of the button between them. It has to
 * stay dark enough to be read on that disc and clearly apart from the faint grey. It is a value of
 * its own: changing the green tone that second_hand_market leads to leaves these pictures as they
 * are.
 */
const deepGreen = '#2f5d12'
/** The entry of a place that has a colour of its own. */
function entryOf(name: string, place: string) {
  // Goes from the place to the name of a tone and from there to its colours: client_raffle gives
  // red, whose fill '#e8301c↘#ff8a5c' becomes the main colour of the icon and whose pale one the
  // second. Both are gradients, unlike the flat colours that the other entries pass. A place that
  // isn't listed ends up blue without an error, so a misspelt one shows only in the picture. The
  // lookup happens while the map is built, not when the picture is drawn.
  const { fill, pale } = toneOf(toneOfPlace(place))
  return entry(name, fill, pale)
}

/**
 * The stripes start 30 apart and lean to the left, so each reaches 8 further back at its foot than
 * at its top. That's why there are 26 and not 25 for a width of 750: the last one starts at 750,
 * outside the picture, but its foot goes back to 742 and fills the lower right corner. The first
 * one's foot begins at -8 and is cut off in the same way. Even ones are red, odd ones blue.
 */
const stripes: Drawing = () =>
  svg(
    750,
    8,
    ...Array.from(
      { length: 26 },
      (_, index) => `<path fill="${index % 2 ? '#4a9ff8' : '#ff6a5a'}" d="M${index * 30} 0h18l-8 8h-18z"/>`,
    ),
  )

/**
 * The share goes from 0 to 1 and is fixed for each picture, so the bar shows a stage and not a
 * measured stock. Half gives a bar of 110, 0.84 one of 184.8. A small share still gets 40, since
 * two rounded ends of 20 need that much: 0.1 would otherwise be 22. At 0 the bar is left out
 * altogether, which is why the first stage can pass an empty fill. The words turn white only at
 * exactly 1, when the bar lies behind the whole text. Nothing caps a share above 1.
 */
const progress =
  (text: string, share: number, fill: string): Drawing =>
  () =>
    svg(
      220,
      40,
      panel('#ffd9d2', 0, 0, 220, 40, 20),
      share ? panel(fill, 0, 0, Math.max(40, 220 * share), 40, 20) : '',
      words(text, 110, 28, 22, share === 1 ? '#fff' : '#8f1f0d'),
    )

/** Icons, tags and other small things, by their path without "/static/" and ending. */
export const marks: Record<string, Drawing> = {
  'auth/Frame': () => svg(160, 160, logo(0, 0, 160)),
  'module/auth/Frame': () => svg(160, 160, logo(0, 0, 160)),
  'module/auth/hidePassword': mark('eye-closed', faint),
  'module/auth/ShowPassword': mark('eye', brand),

  classify: mark('squares-four', ink),
  'df-nav-bar/filter': mark('funnel', ink),
  'document/orderde-tiao': stripes,
  'icon/down': mark('caret-down-bold', ink),
  'img/flash': label('闪电发货', paleBrand, brand),
  'img/localdistributions': label('本地配送', brand),
  'img/delivered': label('送货上门', brand),
  'img/deliveredSmall': () =>
    svg(108, 90, panel(paleBrand, 0, 0, 108, 90, 16), words('送', 54, 77, 88, brand)),

  'index/ai_goods': mark('magnifying-glass', faint),
  'index/ai_goods_on': entry('magnifying-glass', brand, '#8cc0ff'),
  'index/ai_service': mark('atom', faint),
  'index/ai_service_on': entry('atom', '#7b52d6', '#d9c9ff'),
  'index/ai_search_icon': entry('robot', '#7b52d6', '#cdb8ff'),
  'index/nonelive': mark('monitor-play-duotone', '#fff', '#ffffff66'),
  'index/sellerAvatar': person('storefront-fill', '#3f8fee↘#0d4991'),
  'index/shopAll': () =>
    svg(
      160,
      160,
      dot('#3f8fee↘#0d4991', 80, 80, 80),
      icon('storefront-fill', 50, 18, 60, '#fff'),
      words('全部', 80, 120, 44, '#fff'),
    ),

  'me/customerService': mark('headset', ink),
  'module/me/kelbo': coinMark,
  'module/me/youhuij': entry('ticket', price, '#ffc9bf'),
  'module/saoma': mark('scan', ink),
  'module/shezhi': mark('gear-six', ink),
  'module/index/message-black': mark('chat-circle-dots', ink),
  'module/sellerDefaultAvatar': person('storefront-fill', '#3f8fee↘#0d4991'),

  'module/dfk': entry('wallet', brand, '#a9d0ff'),
  'module/dd-dfh': entry('package', brand, '#a9d0ff'),
  'module/dd-dsh': entry('truck', brand, '#a9d0ff'),
  'module/dd-ywc': entry('clipboard-text', brand, '#a9d0ff'),
  'module/dd-tksh': entry('hand-coins', brand, '#a9d0ff'),
  'module/choujiang': entryOf('gift', 'client_raffle'),
  'module/activeprocess': entry('confetti', '#e07b00', '#ffe0a8'),
  'module/tjhy': entryOf('users-three', 'recommend_gift'),
  'module/syj': entry('lightbulb', '#d99500', '#ffe69a'),
  'module/gzgl': entry('map-pin', '#2272d6', '#b9d8ff'),
  'module/zgly': entry('chat-text', '#0f95b5', '#b6ecf7'),
  'module/bzzx': entry('question', '#5a6b86', '#cfd9e8'),
  'module/family-account/entrance-icon': entry('users', '#7b52d6', '#d9c9ff'),
  'module/family-account/address-icon': mark('map-pin-fill', brand),

  'module/vip/rights1': coinMark,
  'module/vip/rights2': entry('ticket', '#b8790f', '#ffe2a0'),
  'module/vip/rights3': entry('package', '#b8790f', '#ffe2a0'),
  'module/vip/rights4': entry('seal-percent', '#b8790f', '#ffe2a0'),

  'module/commodity/cart': mark('shopping-cart-simple', ink),
  'module/commodity/dianpu': mark('storefront', ink),
  'module/commodity/kehu': mark('headset', ink),
  'module/commodity/shouchang': mark('star', ink),
  'module/commodity/yishoucang': mark('star-fill', highlight),
  'module/commodity/list-only': mark('rows', ink),
  'module/commodity/list-two': mark('squares-four', ink),
  'module/commodity/list-four': mark('dots-nine-bold', ink),

  'module/shop/shop1': mark('storefront-fill', brand),
  'module/shop/shop2': mark('storefront', faint),
  'module/shop/class2': mark('squares-four-fill', brand),
  'module/shop/class': mark('squares-four', faint),
  'module/shop/all2': mark('package-fill', brand),
  'module/shop/all1': mark('package', faint),

  'module/coupon/coupon': mark('ticket-fill', price),
  'module/customerService/avatar': person('headset-fill', '#ffb14a↘#f97701'),
  'order/purchase': button('plus-bold', brand),
  'order/afterRecordAvatar': person('user-fill', '#b6c2d4↘#8594ab'),
  'order/contact-seller': mark('chat-circle-dots', ink),
  'order/intervene': mark('scales', ink),
  'order/sameRecommend': mark('thumbs-up-fill', highlight),
  'order/xiugai': mark('pencil-simple-line', faint),

  'module/seckill/seckill0': progress('即将开抢', 0, ''),
  'module/seckill/seckill1': progress('火热抢购中', 0.5, '#ffb37a→#ff8f5e'),
  'module/seckill/seckill2': progress('即将抢光', 0.84, '#ffb37a→#ff7a5c'),
  'module/seckill/seckill3': progress('已抢光', 1, '#b4bac4→#9aa1ad'),
  'module/seckill/seckill4': progress('新客专享', 1, '#ff8a3c→#ff4633'),

  'live/back': button('x-bold', '#00000070'),
  'live/collect': () => svg(60, 44, icon('check-fat-fill', 8, 0, 44, '#fff')),
  'live/goods': button('handbag-fill', '#ffb14a↘#f97701'),
  'live/share': button('share-fat-fill', '#00000070'),
  'live/give': button('heart-fill', '#00000070'),
  'live/giveLove': button('heart-fill', '#00000070', '#ff5a6e'),
  'live/kelbo': coinMark,
  'live/coupons': entry('ticket', '#fff', '#ff7a5c'),
  'live/raffle': entry('gift', '#fff', '#ff7a5c'),
  'live/liveEnd': mark('power-bold', '#fff'),
  'live/purchase': entry('clipboard-text', highlight, '#ffd9b3'),
  'live/order': entry('receipt', brand, '#a9d0ff'),
  'live/coupon': entry('ticket', price, '#ffc9bf'),
  'module/used-module/common/default-avatar': person('user-fill', '#b6c2d4↘#8594ab'),
  'module/used-module/common/entrance-icon': () => drawChannel('recycle', toneOfPlace('second_hand_market')),
  'module/used-module/common/keyboard-delete-icon': mark('backspace', ink),
  'module/used-module/release/real': mark('seal-check-fill', brand),
  'module/used-module/used-mine/enshrine': mark('heart', ink),
  'module/used-module/used-mine/haveEnshrine': mark('heart-fill', price),
  'module/used-module/used-mine/sellerIndex': mark('house-simple', ink),
  'module/used-module/used-payment/result-icon': button('check-bold', '#4fc47a↘#16934a'),
  // The same bubble as the cashier's.
  'module/used-module/used-payment/wechat-icon': () =>
    svg(96, 96, icon('chat-circle-fill', -4, -4, 104, '#07a34e'), icon('check-bold', 24, 24, 48, '#fff')),

  // The market's tab bar shows "usedMy" for its home while another tab is open, and "usedHome" for the own page.
  'module/used-module/usedTabbar/usedHomeSelect': mark('house-simple-fill', deepGreen),
  'module/used-module/usedTabbar/usedMy': mark('house-simple', faint),
  'module/used-module/usedTabbar/usedMySelect': mark('user-fill', deepGreen),
  'module/used-module/usedTabbar/usedHome': mark('user', faint),
  'module/used-module/usedTabbar/SellIdle': () =>
    svg(
      236,
      236,
      dot('#c9ff73↓#8fe01f', 118, 118, 118),
      icon('plus-bold', 86, 24, 64, deepGreen),
      words('卖闲置', 118, 156, 69, deepGreen),
    ),

  'module/used-module/used-auth/agreement-icon': entry('shield-check', brand, '#a9d0ff'),
  'module/used-module/used-auth/status-submit': mark('paper-plane-tilt-fill', brand),
  'module/used-module/used-auth/status-verify': mark('file-magnifying-glass-fill', brand),
  'module/used-module/used-auth/status-agency': mark('signature-bold', brand),
  'module/used-module/used-auth/status-success': mark('check-circle-fill', brand),

  'live/like1': () => svg(100, 100, icon('heart-fill', 2, 2, 96, '#ff5a6e')),
  'live/like2': () => svg(100, 100, icon('thumbs-up-fill', 2, 2, 96, '#ffb020')),
  'live/like3': () => svg(100, 100, icon('star-fill', 2, 2, 96, '#ffd93b')),
  'live/like4': () => svg(100, 100, icon('heart-fill', 2, 2, 96, '#b06bff')),
  'live/like5': () => svg(100, 100, thing('hammer', 1, [50, 52, 0.3])),
  'live/like6': () => svg(100, 100, icon('flower-fill', 2, 2, 96, '#ff8ac0')),
}
