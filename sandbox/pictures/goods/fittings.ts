/*
 * Draws door, cabinet and furniture hardware as layered SVG fragments, held in one table of
 * display names, shapes and optional leans. There are no local part functions: repeated screws,
 * knuckles and plates come from mapping over coordinates inside the entry. Symmetrical parts are
 * written once with left-hand coordinates and handed to both. Depth comes from the order of the
 * list, so moving a shape within an entry changes what it hides.
 */
import { both, box, disc, hexagon, hole, line, move, oval, path, tube, turn, type Kind } from './shapes'

/**
 * Several entries hide raw ends by painting over them: the padlock's shackle stops at y -10, while
 * the body drawn next begins at -26, so 16 units disappear inside it. The latch goes plates, rod,
 * then guides, which makes the rod seem to run through them. The hinge's five knuckles are 47 high
 * at a spacing of 50, leaving gaps of 3. In the keys, the large circle, the small one and the
 * blade must stay in one path, or the small circle would no longer be an opening.
 */
export const fittings: Record<string, Kind> = {
  hinge: {
    name: '不锈钢合页',
    art: [
      both(
        box('steelX', -72, 0, 124, 250, 10),
        ...[-88, 0, 88].flatMap(y => [
          disc('steelDark', -86, y, 15),
          disc('steelY', -86, y, 11),
          line('steelDark', 3, `M-92 ${y}h12M-86 ${y - 6}v12`),
        ]),
      ),
      ...[-100, -50, 0, 50, 100].map(y => box('steelX', 0, y, 32, 47, 4)),
      oval('brass', 0, -130, 14, 7),
      oval('brass', 0, 130, 14, 7),
    ],
  },
  handle: {
    name: '柜门拉手',
    lean: 32,
    art: [
      tube('steel', 30, 'M-52-110h44q26 0 26 26V84q0 26-26 26h-44'),
      box('brassY', -58, -110, 14, 52, 4),
      box('brassY', -58, 110, 14, 52, 4),
    ],
  },
  caster: {
    name: '万向脚轮',
    art: [
      box('steelY', 0, -108, 196, 24, 6),
      both(disc('steelDark', -76, -108, 7)),
      box('steelY', 0, -86, 84, 22, 8),
      disc('darkY', 0, 56, 88),
      disc('toneY', 0, 56, 64),
      disc('toneDark', 0, 56, 40),
      path('steelX', 'M-52-78H52L34 66a34 34 0 0 1-68 0z'),
      disc('steelDark', 0, 58, 19),
      path('steelLight', hexagon(14, 0, 58)),
    ],
  },
  padlock: {
    name: '挂锁',
    art: [
      tube('steel', 32, 'M-60-10v-50a60 66 0 0 1 120 0v50'),
      box('toneX', 0, 58, 216, 168, 26),
      box('brassY', 0, 58, 216, 22),
      box('toneDark', 0, -14, 188, 8, 4),
      disc('brassY', 0, 58, 34),
      disc('dark', 0, 50, 10),
      path('dark', 'M-5 52H5l5 28h-20z'),
    ],
  },
  doorLock: {
    name: '房门锁',
    art: [
      box('steelX', -62, 0, 82, 288, 14),
      box('toneX', -62, 0, 66, 272, 10),
      disc('steelY', -62, -56, 32),
      tube('steel', 30, 'M-62-56H112q18 0 20 14'),
      disc('steelY', -62, 58, 24),
      path('dark', hole(8, -62, 52) + 'M-66 56h8l4 18h-16z'),
      disc('steelDark', -62, -122, 6),
      disc('steelDark', -62, 122, 6),
    ],
  },
  keys: {
    name: '钥匙坯',
    art: [-26, 22].map((degrees, index) =>
      turn(
        degrees,
        path(
          index ? 'steelX' : 'brassX',
          `${hole(54, 0, -76)}${hole(13, 0, -104)}M-15-26h30v140l-12 18-18-10v-14l10-10-10-12v-14l10-10-10-12z`,
        ),
        line(index ? 'steelDark' : 'brassDark', 4, 'M6-20V108'),
        box(index ? 'toneY' : 'toneDark', 0, -66, 62, 22, 6),
      ),
    ),
  },
  latch: {
    name: '插销',
    lean: -16,
    art: [
      box('steelY', -26, 0, 234, 84, 8),
      box('steelY', 126, 0, 42, 84, 8),
      box('steelDark', 0, 6, 290, 26, 8),
      box('toneY', 0, 0, 290, 26, 12),
      box('steelY', -96, 0, 36, 62, 6),
      box('steelY', 40, 0, 36, 62, 6),
      box('steelY', 126, 0, 24, 62, 6),
      box('toneX', -28, -28, 20, 46, 9),
      ...[-128, 74].flatMap(x => [disc('steelDark', x, -26, 6), disc('steelDark', x, 26, 6)]),
    ],
  },
  bracket: {
    name: '三角支架',
    art: [
      path('toneX', 'M-128-130h34v264h-34z'),
      path('toneY', 'M-128-130H140v34H-128z'),
      tube('tone', 20, 'M-108 96C-20 84 74 0 96-104'),
      ...[-60, 10, 80].map(y => disc('toneDark', -111, y, 8)),
      ...[-50, 20, 90].map(x => disc('toneDark', x, -113, 8)),
    ],
  },
  magnet: {
    name: '强力磁铁',
    lean: 24,
    art: [
      path(
        'toneY',
        'M-118-120h66V6c0 32 20 50 52 50s52-18 52-50v-126h66V6C118 78 72 124 0 124S-118 78-118 6z',
      ),
      both(path('steelY', 'M-118-120h66v56h-66z')),
      line('toneLight', 7, 'M-102-50V10c0 40 20 70 54 86'),
    ],
  },
  hooks: {
    name: '挂钩',
    art: [-76, 76].map(x =>
      move(
        x,
        0,
        box('steelX', 0, -72, 62, 108, 14),
        disc('steelDark', 0, -106, 8),
        disc('steelDark', 0, -38, 8),
        tube('steel', 22, 'M0-64V62c0 66-70 62-66 0'),
        disc('toneY', -66, 56, 16),
      ),
    ),
  },
}
