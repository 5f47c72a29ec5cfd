/*
 * Builds the large campaign pictures as SVG text: title lettering, panel grounds, share cards and
 * page heads, filed by the path the app asks for. A value of the map is a function, and its SVG is
 * put together only when that function is called, though the colours looked up through toneOf and
 * toneOfPlace are fixed as the map is built. Helpers that take arguments return such a function,
 * while those without are entered as they stand. Within a picture the order of the parts is the
 * order of painting, so later ones cover earlier ones. The index spreads this map last, so its
 * entry wins where a path is also among the marks or scenes.
 */
import { dot, fitting, icon, panel, shape, svg, words } from '../canvas'
import { shadow } from '../goods'
import { drawBanner } from '../market/banner'
import { drawLiveCover } from '../market/places'
import { toneOf, toneOfPlace, type BannerTone } from '../market/tones'
import { brand, buttonGround, coin, coinMark, confetti, lettering, logo, type Drawing } from './parts'

/**
 * Takes the name of a tone, so what toneOfPlace returns fits as it is, whereas header needs a
 * colour and goes on through toneOf to its deep value. The goods keep the order in which they are
 * listed.
 */
const shareCard =
  (title: string, subtitle: string, tone: BannerTone, ...goods: string[]): Drawing =>
  () =>
    drawBanner({ title, subtitle, tone, width: 500, height: 400, goods })

/**
 * Both circles grow with the height, so heads of different heights keep the same look: at 400 the
 * right one has its centre at 120 and a radius of 240, the left one sits on the lower edge with
 * 160. Content comes after the circles and so lies on top of them.
 */
const header =
  (height: number, fill: string, ...content: string[]): Drawing =>
  () =>
    svg(
      750,
      height,
      panel(fill, 0, 0, 750, height),
      `<g fill="#fff"><circle opacity=".1" cx="640" cy="${height * 0.3}" r="${height * 0.6}"/><circle opacity=".1" cx="60" cy="${height}" r="${height * 0.4}"/></g>`,
      ...content,
    )

/** What lies above the panel of a pop-up: lettering over a burst of light. */
const popUpHead =
  (title: string, subtitle: string): Drawing =>
  () =>
    svg(
      532,
      312,
      `<g transform="translate(266 190)" fill="#ffe9a8" opacity=".5">${Array.from({ length: 12 }, (_, ray) => `<path d="M-12 0L0-190 12 0z" transform="rotate(${ray * 15 - 82.5})"/>`).join('')}</g>`,
      ...[
        [86, 216, 44],
        [446, 216, 44],
        [150, 246, 34],
        [384, 246, 34],
        [266, 238, 60],
      ].map(([x, y, radius]) => coin(x!, y!, radius!)),
      `<g stroke="#c2321f" stroke-width="14" stroke-linejoin="round" paint-order="stroke">`,
      words(title, 266, 110, fitting(title, 84, 480), '#fff8dc↓#ffd34d', 'middle', 900),
      '</g>',
      panel('#c2321f', 126, 132, 280, 44, 22),
      words(subtitle, 266, 163, 26, '#fff2cf'),
    )

/**
 * The tails come first so that the band hides their inner parts. They reach from 0 to 70 and from
 * 447 to 517, the band from 34 to 483, which leaves 34 of each in sight. The tips of their
 * notches, at 34 and 483, lie exactly under the band's ends, just below its lower edge at 96, so a
 * change of the band's width has to move the tails too.
 */
const ribbon: Drawing = () =>
  svg(
    517,
    121,
    shape('#b3200f', 'M0 40h70v81l-36-24-34 24zM447 40h70v81l-34-24-36 24z'),
    panel('#ff7a4a↓#e8301c', 34, 0, 449, 96, 16),
    `<rect x="44" y="10" width="429" height="76" rx="10" fill="none" stroke="#ffd9a0" stroke-width="2" stroke-dasharray="8 6"/>`,
  )

/** Reads like the headings beside it, and by its white edge also on a coloured ground. */
const specialsTitle: Drawing = () =>
  svg(
    200,
    64,
    '<g stroke="#fff" stroke-width="8" stroke-linejoin="round" paint-order="stroke">',
    words('天天', 0, 50, 50, '#1c1f26', 'start'),
    words('特价', 100, 50, 50, '#d32613', 'start'),
    '</g>',
  )

/** Only the words: the app draws the button below them. */
const raffleButton =
  (text: string, colour: string): Drawing =>
  () =>
    svg(210, 100, words(text, 105, 66, 46, colour))

/**
 * The lamps run along the band between the outer panel's top at 60 and the inner one's at 92,
 * hence their centre at 76. The fifteen stand at 42, 84 and so on up to 630, and as that is an odd
 * number, both ends are yellow. The sign is painted after them and covers 130 to 540, so the
 * middle lamps are hidden behind it and only those near the sides show. Its words are centred at
 * 335, half of 670.
 */
const drawBox: Drawing = () =>
  svg(
    670,
    794,
    panel('#ff7d4f↓#e02d18', 0, 60, 670, 734, 48),
    panel('#c2240f', 28, 92, 614, 640, 36),
    panel('#fff3e0', 44, 108, 582, 608, 28),
    ...Array.from({ length: 15 }, (_, lamp) => dot(lamp % 2 ? '#fff' : '#ffd34d', 42 + lamp * 42, 76, 8)),
    shape('#ffcf6b↓#f79a1f', 'M130 22q0-22 22-22h366q22 0 22 22v74q0 22-22 22H152q-22 0-22-22z'),
    words('幸运抽奖', 335, 78, 54, '#a8320c', 'middle', 900),
  )

/**
 * Two groups are needed: the animation sets the transform of the inner one, which would wipe out a
 * shift to the centre if that stood there too. The outer one holds the shift, so the turning goes
 * round the middle. Eight parts of 45 degrees make the full circle, and an even number keeps the
 * two colours alternating across the join. Their radius of 81 leaves a rim of 11 on the disc of
 * 92. Pointer and hub stand outside both groups and stay still, and the hub covers the pointer's
 * foot.
 */
const wheelDisc: Drawing = () =>
  svg(
    184,
    184,
    dot('#ff7a4a↓#e8301c', 92, 92, 92),
    `<g transform="translate(92 92)"><g>${Array.from(
      { length: 8 },
      (_, part) =>
        `<path fill="${part % 2 ? '#fff3e0' : '#ffd98a'}" d="M0 0L-31-75A81 81 0 0 1 31-75z" transform="rotate(${part * 45})"/>`,
    ).join(
      '',
    )}<animateTransform attributeName="transform" type="rotate" to="360" dur="1.6s" repeatCount="indefinite"/></g></g>`,
    shape('#e8301c', 'M92 44l14 34H78z'),
    dot('#ffab2e', 92, 92, 24),
  )

/**
 * The inner panel leaves 6 of the edge at the sides, 4 above and 12 below (200 - 4 - 184), and
 * this thicker lower rim makes the cell look raised. The plain and the highlighted cell share
 * these measures, so exchanging one for the other moves nothing.
 */
const boardCell =
  (fill: string, edge: string): Drawing =>
  () =>
    svg(200, 200, panel(edge, 0, 0, 200, 200, 26), panel(fill, 6, 4, 188, 184, 22))

/**
 * The top 90 stay transparent. The title stands on the coloured strip between 90 and the pale
 * panel at 190, and its edge is painted before the letters, so half of the 12 shows around them
 * and none of it eats into them. The size is fixed at 60, without the fitting that popUpHead uses:
 * four characters take about 240 of the 600, but a much longer title would run over the sides.
 */
const resultPanel =
  (title: string, fill: string): Drawing =>
  () =>
    svg(
      600,
      700,
      panel(fill, 0, 90, 600, 610, 40),
      panel('#fffaf0', 36, 190, 528, 350, 28),
      `<g stroke="#fff" stroke-width="12" paint-order="stroke" stroke-linejoin="round">${words(title, 300, 162, 60, '#c2321f', 'middle', 900)}</g>`,
    )

/**
 * Entered under two paths, one for the live show and one for the raffle, so a change here shows in
 * both. The icon ends at 164, which leaves room for the line of words with its foot at 192.
 */
const noPrize: Drawing = () =>
  svg(
    200,
    200,
    icon('smiley-wink-duotone', 20, 4, 160, '#e0903a', '#ffe2a8'),
    words('谢谢参与', 100, 192, 30, '#a8622a'),
  )

/**
 * Bars that go up and down while a show is on the air. They jump: a browser draws a page anew with every frame that
 * something on it glides.
 */
const onAir =
  (colour: string): Drawing =>
  () =>
    svg(
      44,
      44,
      ...[0.5, 0.35, 0.4].map(
        (pause, bar) =>
          `<path stroke="${colour}" stroke-width="10" d="M${9 + bar * 13} 40V${bar % 2 ? 8 : 26}"><set id="bar${bar}" attributeName="d" to="M${9 + bar * 13} 40V${bar % 2 ? 24 : 12}" begin="${pause}s;bar${bar}.end+${pause}s" dur="${pause}s"/></path>`,
      ),
    )

/**
 * The white panel covers the blue ground from 240 down to 704, and its radius equals the ground's,
 * so the lower corners match. The two rows are the same group set 216 apart: icons at 294 and 510,
 * pills at 364 and 580. Moving one part of a row means moving the rest with it. The rows carry no
 * words in the picture itself.
 */
const contactCard: Drawing = () =>
  svg(
    600,
    704,
    panel('#0d4991↘#4a9ff8', 0, 0, 600, 704, 36),
    dot('#ffffff1f', 480, 90, 150),
    words('联系我们', 40, 120, 60, '#fff', 'start', 800),
    words('专属服务，随时响应', 40, 172, 28, '#ffffffd9', 'start', 500),
    icon('headset-duotone', 372, 24, 196, '#fff', '#8cc0ff'),
    panel('#fff', 0, 240, 600, 464, 36),
    panel('#eef4fd', 40, 364, 520, 84, 42),
    panel('#eef4fd', 40, 580, 520, 84, 42),
    icon('phone-fill', 144, 294, 36, '#0d4991'),
    icon('headset-fill', 144, 510, 36, '#0d4991'),
  )

/**
 * The ground begins at 70, and what is above stays transparent apart from the circle's upper rim.
 * Its lower edge bulges to 337.5 in the middle (300 plus three quarters of 50), just inside the
 * height of 340, so a deeper curve would be cut off. Where the two circles overlap, their white
 * adds up to about 23 percent.
 */
const upgrade: Drawing = () =>
  svg(
    632,
    340,
    shape('#0d4991↘#4a9ff8', 'M0 110q0-40 40-40h552q40 0 40 40v190c-200 50-430 50-632 0z'),
    `<g fill="#fff"><circle opacity=".12" cx="500" cy="190" r="130"/><circle opacity=".12" cx="500" cy="190" r="92"/></g>`,
    words('发现新版本', 48, 190, 56, '#fff', 'start', 800),
    words('更快、更稳、更好用', 48, 242, 28, '#ffffffd9', 'start', 500),
    icon('rocket-launch-duotone', 402, 92, 190, '#fff', '#ffb14a'),
  )

/**
 * The pale disc is larger than the banner is high, from -50 to 170, and the picture's edges crop
 * it. The words start at 148, clear of the icon that ends at 124. The longer line has 13
 * characters of 34, about 442, and so ends near 590 of the 702.
 */
const serviceBanner: Drawing = () =>
  svg(
    702,
    140,
    panel('#dceafd', 0, 0, 702, 140, 20),
    dot('#ebf3fe', 600, 60, 110),
    icon('headset-duotone', 28, 22, 96, '#0d4991', '#8cc0ff'),
    words('专属客服，一对一服务', 148, 64, 40, '#0d4991', 'start'),
    words('采购、物流、售后，随时找我', 148, 112, 34, '#4a5d78', 'start', 500),
  )

/**
 * The upper edge sags from 34 at the sides to 68.5 in the middle (34 plus three quarters of 46).
 * Above it the picture is transparent, so whatever lies behind shows through the hollow.
 */
const panelFoot: Drawing = () =>
  svg(548, 156, shape('#ff6a42↓#d9240f', 'M0 34c170 46 378 46 548 0v92q0 30-30 30H30q-30 0-30-30z'))

/** Title pictures, the grounds of panels and buttons, share cards and whatever else a campaign needs. */
export const campaigns: Record<string, Drawing> = {
  'upgrade/upgrade': upgrade,
  'upgrade/newversion': lettering('全新升级', 300, 64, '#0d4991→#4a9ff8'),
  'upgrade/upgrade_button': buttonGround(480, 82, '#0d4991→#4a9ff8'),
  'me/serviceImg': contactCard,
  'module/customerService/CustomerService': serviceBanner,
  'order/maskGroup': () =>
    svg(
      750,
      120,
      panel('#e3effe→#fff1df', 0, 0, 750, 120),
      dot('#ffffff80', 660, 40, 110),
      icon('clipboard-text-duotone', 640, 14, 92, '#9cc3f0', '#ffffff'),
    ),
  'module/authentication/group': () =>
    svg(
      750,
      280,
      `<defs>${shadow}</defs>`,
      panel('#0d4991↘#4a9ff8', 0, 0, 750, 280),
      dot('#ffffff1a', 600, 120, 190),
      words('商户认证', 48, 130, 60, '#fff', 'start', 800),
      words('认证后查看进货价，享平台保障', 48, 186, 28, '#ffffffd9', 'start', 500),
      icon('storefront-duotone', 490, 30, 200, '#fff', '#8cc0ff'),
      icon('seal-check-fill', 630, 160, 80, '#ffb14a'),
    ),
  'module/market/marketHead': () =>
    svg(420, 88, logo(4, 12, 64), words('Quellan市场', 84, 62, 48, '#0d4991', 'start', 800)),

  'index/newusertop': popUpHead('新人大礼', '注册即送 Kelbo'),
  'live/kelboTop': popUpHead('直播福利', '观看直播领 Kelbo'),
  'live/getbg': buttonGround(400, 82, '#ffe27a↓#ffab2e'),
  'live/couponSucceed': () =>
    svg(
      350,
      44,
      panel('#fff0d6', 0, 0, 350, 44, 22),
      icon('check-circle-fill', 92, 7, 30, '#16934a'),
      words('领取成功', 132, 31, 26, '#a8320c', 'start'),
    ),
  'live/couponText': lettering('优惠券', 208, 52, '#fff8dc↓#ffd34d', '#c2321f'),
  'index/couponText': lettering('恭喜获得优惠券', 334, 52, '#fff8dc↓#ffd34d', '#c2321f'),
  'index/couponTop_bg': ribbon,
  'index/redpacketTop': popUpHead('新人红包', '多张优惠券等你领'),
  'index/livebg': () => drawLiveCover('精彩直播', 0),

  'live/live': onAir('#fff'),
  'live/liveTips': onAir('#ff4633'),
  'live/raffle-top1': () =>
    svg(
      354,
      354,
      `<defs>${shadow}</defs>`,
      confetti(354, 354),
      `<g filter="url(#shadow)">${icon('gift-fill', 66, 70, 220, '#ffd34d')}</g>`,
    ),
  'live/raffle-top2': () =>
    svg(
      460,
      460,
      confetti(460, 460),
      `<g transform="translate(70 70)">${lettering('幸运抽奖', 380, 110, '#fff8dc↓#ffd34d', '#c2321f')()}</g>`,
    ),
  'live/Union': () => svg(600, 50, shape('#ff7a4a→#e8301c', 'M0 50V30C180-10 420-10 600 30v20z')),
  'live/bottom-bg': panelFoot,
  'live/wheel-disc': wheelDisc,
  'live/losing-lottery': noPrize,

  'module/raffle/button-not-started': raffleButton('未开始', '#6b5a4d'),
  'module/raffle/button-not-qualified': raffleButton('未达标', '#6b5a4d'),
  'module/raffle/button-can-draw': raffleButton('立即抽奖', '#a8320c'),
  'module/raffle/button-win': raffleButton('已中奖', '#a8320c'),
  'module/raffle/button-losing-lottery': raffleButton('未中奖', '#6b5a4d'),
  'module/raffle/button-disqualification': raffleButton('无资格', '#6b5a4d'),
  'module/raffle/draw-box': drawBox,
  'module/raffle/losing-lottery': noPrize,
  'module/raffle/prize-pool-icon': () =>
    svg(
      120,
      120,
      icon('treasure-chest-duotone', 18, -6, 84, '#c2321f', '#ffd98a'),
      words('奖池', 60, 110, 34, '#c2321f'),
    ),

  'module/lotteryDraw/kelbo': coinMark,
  'module/lotteryDraw/xiexiecy': () =>
    svg(160, 160, icon('smiley-wink-duotone', 0, 0, 160, '#e0903a', '#ffe2a8')),
  'module/lotteryDraw/jggbak': boardCell('#fffaf0', '#f4c98a'),
  'module/lotteryDraw/jggbakh': boardCell('#ffe27a↓#ffab2e', '#e07b00'),
  'module/lotteryDraw/gxcd': resultPanel('恭喜抽到', '#ff8a5c↓#e8301c'),
  'module/lotteryDraw/wzj': resultPanel('很遗憾', '#f0b27a↓#d98344'),

  'module/activeprocess/bg': header(400, '#fff4d6↓#ffc46b'),
  'module/activeprocess/star': () => svg(750, 400, confetti(750, 400)),
  'module/activeprocess/activeprocess': lettering('进货有礼', 225, 64, '#fff8dc↓#ffd34d', '#c2321f'),
  'module/coupon/people': () =>
    svg(
      300,
      260,
      icon('ticket-duotone', 20, 20, 220, '#fff', '#ffb14a'),
      icon('hand-pointing-fill', 180, 140, 110, '#fff'),
    ),

  'module/preferential/list-title': specialsTitle,
  'module/preferential/background-other': header(300, toneOf(toneOfPlace('special_goods')).deep),
  'module/preferential/share-image': shareCard(
    '天天特价',
    '好货低价，限时抢购',
    toneOfPlace('special_goods'),
    'drill',
    'padlock',
    'tapeMeasure',
  ),
  'module/findGoods/haohuo': header(360, toneOf(toneOfPlace('good_goods')).deep),
  'module/findGoods/findGoodsShare': shareCard(
    'Quellan严选',
    '精选好货，放心进货',
    toneOfPlace('good_goods'),
    'toolbox',
    'helmet',
    'tap',
  ),
  'module/activity/compositeMarketShare': shareCard(
    '综合市场',
    '一站逛遍好店',
    toneOfPlace('comprehensive_market_page'),
    'paint',
    'pump',
    'bulb',
  ),
  'module/factoryDelivery/shareImage': shareCard(
    '工厂直发',
    '源头工厂，出厂直发',
    toneOfPlace('direct_factory'),
    'compressor',
    'grinder',
    'welder',
  ),
  'module/new-user-activity/background': header(452, '#ff7a3c↓#fe5430'),
  'module/new-user-activity/page-title': lettering('新客专享', 420, 110, '#fff8dc↓#ffd34d', '#c2321f'),
  'module/new-user-activity/share-image': shareCard(
    '新客专享',
    '好物分享，新人特惠',
    'red',
    'kettle',
    'torch',
    'screwdriver',
  ),

  'module/newuser/sharebg': () =>
    svg(
      600,
      946,
      panel('#ff8ab0↓#f25389', 0, 0, 600, 946),
      confetti(600, 946),
      panel('#fff', 60, 300, 480, 580, 40),
      words('我的邀请码', 300, 344, 30, '#7a2f4c'),
      words('扫码注册，一起进货', 300, 830, 28, '#7a2f4c'),
    ),
  'module/newuser/top1': lettering('邀请好友 一起进货', 448, 58, '#fff', '#d13a6d'),
  'module/newuser/top2': () =>
    svg(188, 44, panel('#ffd34d', 0, 0, 188, 44, 22), words('好友有礼', 94, 32, 28, '#a8320c')),

  'module/used-module/used-confim/noticeTitle': lettering('交易须知', 260, 64, brand, '#e9f2fe'),
  'module/used-module/used-auth/agreement-title': lettering('免责声明', 260, 64, brand, '#e9f2fe'),
}
