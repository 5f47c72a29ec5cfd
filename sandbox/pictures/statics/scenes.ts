/*
 * Draws the start picture and the large pictures for empty lists and notices, and gathers them in
 * one table from picture name to drawing. Each entry is a function, so a picture is only put
 * together when its entry is called. Most entries come from `scene`, which is called while the
 * table is built and hands back such a function. The entry for the empty cart calls its result at
 * once, because it sets the finished picture into a larger one, shifted by 86 and 26. In `splash`
 * the group of goods refers to the shadow by its id, so the definition has to stay in the same
 * picture, and what is written later lies over what came before.
 */
import { dot, icon, panel, svg, words } from '../canvas'
import { shadow, thing } from '../goods'
import { brand, logo, scene, type Drawing } from './parts'

/** The picture of the start: the market's sign over its goods. */
const splash: Drawing = () =>
  svg(
    750,
    1100,
    `<defs>${shadow}</defs>`,
    logo(285, 130, 180),
    words('五金Quellan', 375, 398, 66, brand, 'middle', 800),
    words('发现好东西', 375, 456, 32, '#5c6370', 'middle', 500),
    dot('#edf4fe↓#d5e5fb', 375, 800, 262),
    `<g filter="url(#shadow)">`,
    thing('ladder', 2, [236, 720, 0.86], 'a'),
    thing('saw', 1, [560, 690, 0.62, -40], 'b'),
    thing('toolbox', 0, [400, 860, 1.15], 'c'),
    thing('drill', 4, [590, 860, 0.78], 'd'),
    thing('helmet', 2, [196, 920, 0.7], 'e'),
    thing('tapeMeasure', 1, [380, 990, 0.42], 'f'),
    `</g>`,
  )

/**
 * Choosing the side gives a drawing, not a picture, so the table can hold both sides ready to be
 * called. The background comes first, as later shapes are painted over it. Shapes must stay inside
 * 320 by 200: on the front the middle bar ends at 28 + 130 = 158, which leaves room for the figure
 * that starts at 196 and ends at 300.
 */
const identityCard =
  (front: boolean): Drawing =>
  () =>
    svg(
      320,
      200,
      panel('#edf4fe↘#cfe0f8', 0, 0, 320, 200, 16),
      ...(front
        ? [
            panel('#a9c4e8', 28, 44, 90, 12, 6),
            panel('#a9c4e8', 28, 72, 130, 12, 6),
            panel('#a9c4e8', 28, 100, 110, 12, 6),
            panel('#a9c4e8', 28, 152, 260, 14, 7),
            icon('user-fill', 196, 30, 104, '#7fa8dc'),
          ]
        : [
            icon('seal-fill', 24, 28, 76, '#e08a7c'),
            panel('#a9c4e8', 118, 42, 170, 16, 8),
            panel('#a9c4e8', 146, 74, 114, 14, 7),
            panel('#a9c4e8', 60, 128, 90, 12, 6),
            panel('#a9c4e8', 164, 128, 120, 12, 6),
            panel('#a9c4e8', 60, 154, 90, 12, 6),
            panel('#a9c4e8', 164, 154, 120, 12, 6),
          ]),
    )

/**
 * The icon is centred by its numbers alone: 56 + 88 + 56 = 200. Another size needs other offsets
 * too. It is a drawing already, so the table names it without a call.
 */
const noPicture: Drawing = () =>
  svg(200, 200, panel('#f0f2f5', 0, 0, 200, 200), icon('image-duotone', 56, 56, 88, '#b4bac4'))

/** Empty lists and other large pictures. */
export const scenes: Record<string, Drawing> = {
  splash,
  'index/Frame': scene('package'),
  'order/searchCarEmpty': () =>
    svg(472, 352, `<g transform="translate(86 26)">${scene('shopping-cart')()}</g>`),
  'order/replenishmentTips': scene('gift', 'warning-bold', 'warm'),
  'order/success': scene('clipboard-text', 'check-bold'),
  'module/shop/classifyNone': scene('squares-four', 'x-bold'),
  'module/family-account/empty-icon': scene('users', 'link-bold'),
  'module/coupon/wu': scene('ticket', 'x-bold', 'warm'),
  'module/activeprocess/noneRecord': scene('calendar-dots', 'x-bold', 'warm', 360),
  'module/raffle/raffle-empty': scene('gift', 'hourglass-bold', 'warm', 568),
  'module/used-module/common/empty-goods-icon': scene('package'),
  'module/used-module/common/empty-home-icon': scene('storefront', 'plus-bold'),
  'module/used-module/common/empty-icon': scene('package', 'x-bold'),
  'module/used-module/common/empty-property-icon': scene('wallet', 'calendar-blank-bold'),
  'module/used-module/used-mine/enshrineEmpty': scene('heart', 'plus-bold'),
  'module/used-module/used-mine/list-empty-icon': scene('users', 'plus-bold'),
  'module/used-module/used-release/notImage': noPicture,
  'module/used-module/used-detail/guidelove': scene('hand-tap', 'heart-fill'),
  'module/used-module/used-auth/idcard-up': identityCard(true),
  'module/used-module/used-auth/idcard-down': identityCard(false),
  'module/used-module/used-auth/status-verify-error': scene('file-text', 'x-bold', 'warm'),
  'module/used-module/used-auth/status-agency-big': scene('file-text', 'signature-bold'),
  'module/used-module/used-auth/wait-auth': scene('identification-card', 'hourglass-bold'),
  'module/used-module/used-auth/status-success-big': scene('storefront', 'check-bold'),
  'module/used-module/used-confim/notice': scene('handshake', 'warning-bold'),
  'empty/page': scene('signpost', 'question-mark-bold'),
  'empty/network': scene('cell-tower', 'wifi-slash-bold'),
}
