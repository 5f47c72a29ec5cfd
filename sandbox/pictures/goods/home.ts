/*
 * Draws household goods as lists of SVG strings, ordered from back to front around 0, 0, with
 * colour names left for paint to resolve. Where a product has repeated parts, its entry maps over
 * positions and puts the strings for one part together, so that each part is finished before the
 * next is painted over it. Symmetric parts are written once, on the left, and go through both. The
 * module keeps no state. As index.ts merges this table with the other departments into one lookup,
 * a key must be unique among them, or the later drawing replaces the earlier.
 */
import { both, box, disc, line, oval, path, ring, text, tube, turn, type Kind } from './shapes'

/**
 * Offsets in the mapped entries belong together. In rack, box takes a centre, so the shelf at y 44
 * with height 14 has its top at 37, and a carton of height 46 is centred at 37 - 23 = 14 to stand
 * on it; moving a shelf means moving its cartons too. In hangers the shift of -24, 0 or 24 moves
 * hook and shoulders alike and turns the hanger by a third of it, giving -8, 0 and 8 degrees. In
 * thermos the sign of x picks the colours, and bodies 88 wide at -54 and 54 leave a gap of 20.
 */
export const home: Record<string, Kind> = {
  pot: {
    name: '不锈钢汤锅',
    art: [
      both(tube('tone', 15, 'M-124 10h-14q-14 0-14 16t14 16h14')),
      path('steelX', 'M-126-24h252V96c0 22-14 34-36 34H-90c-22 0-36-12-36-34z'),
      path('steelLight', 'M-126-24h252v10h-252z'),
      path('glassY', 'M-122-32C-110-76-50-92 0-92s110 16 122 60z'),
      box('steelY', 0, -28, 268, 14, 6),
      box('toneY', 0, -104, 54, 22, 9),
      box('steelDark', 0, -90, 18, 12),
    ],
  },
  wok: {
    name: '铁炒锅',
    lean: -12,
    art: [
      path('woodY', 'M92-34l66-26 8 22-70 26z'),
      path('darkY', 'M-146-34H106C96 52 42 94-20 94S-136 52-146-34z'),
      oval('dark', -20, -34, 127, 32),
      oval('darkLight', -20, -36, 127, 30),
      oval('darkY', -20, -31, 115, 24),
      line('toneDark', 8, 'M-120 14C-100 62-60 82-20 82'),
    ],
  },
  kitchenKnife: {
    name: '菜刀',
    lean: -28,
    art: [
      path('steelY', 'M-150-64H56V58h-190q-16 0-16-16z'),
      path('steelLight', 'M-150 34H56v24h-190q-16 0-16-16z'),
      disc('stoneLight', -128, -42, 9),
      box('steelX', 60, -36, 20, 56, 3),
      path('toneY', 'M64-60h70c16 0 24 8 24 24s-8 24-24 24H64z'),
      disc('steelLight', 88, -36, 5),
      disc('steelLight', 124, -36, 5),
    ],
  },
  scissors: {
    name: '剪刀',
    lean: 22,
    art: [
      path('steelX', 'M-16 24C-14-40 4-110 30-148c6 60-2 130-18 176z'),
      path('steelY', 'M16 24C14-40-4-110-30-148c-6 60 2 130 18 176z'),
      both(
        path(
          'toneX',
          'M-4 20c-10 22-14 26-24 32-34 14-46 34-42 60 4 24 24 36 44 34 24-2 38-22 38-52 0-26 2-46 6-66zM-30 78c14-6 22 2 20 20-2 20-12 30-26 30-12 0-20-8-20-20 0-14 10-24 26-30z',
        ),
      ),
      disc('steelLight', 0, 12, 10),
      disc('steelDark', 0, 12, 4),
    ],
  },
  kettle: {
    name: '电热水壶',
    art: [
      tube('dark', 24, 'M70-74c80-6 78 60 60 130-4 16-30 20-44 18'),
      path('toneX', 'M-86-74c20-20 40-26 82-26s70 10 80 26l18 176H-98z'),
      path('toneY', 'M-82-72l-50-6c4 20 22 46 40 56z'),
      oval('steelDark', -4, -84, 72, 14),
      box('darkY', -4, -104, 40, 18, 8),
      box('darkY', -2, 116, 210, 26, 10),
      path('toneLight', 'M-60-46h12l-8 130h-12z'),
      box('glass', 40, 18, 15, 96, 7),
    ],
  },
  thermos: {
    name: '保温杯',
    art: [-54, 54].map(x =>
      [
        box(x < 0 ? 'steelX' : 'darkX', x, 30, 88, 216, 18),
        box(x < 0 ? 'toneX' : 'steelX', x, -102, 74, 52, 12),
        box('steelY', x, -76, 90, 12, 5),
        box(x < 0 ? 'tone' : 'steel', x, 96, 88, 9),
        line(x < 0 ? 'steelLight' : 'darkLight', 6, `M${x - 26}-40V106`),
      ].join(''),
    ),
  },
  bin: {
    name: '环卫垃圾桶',
    art: [
      path('toneX', 'M-100-74h200L82 120H-82z'),
      line('toneDark', 5, 'M-56-50l8 152M-18-50l2 152M18-50l-2 152M56-50l-8 152'),
      path('toneY', 'M-116-104c0-20 30-30 116-30s116 10 116 30v30h-232z'),
      box('toneDark', 0, -76, 236, 12, 5),
      both(disc('darkY', -70, 122, 23), disc('steel', -70, 122, 9)),
      disc('white', 0, 24, 38),
      path('tone', 'M0-4l24 40H-24zM0 14L-10 30h20z'),
    ],
  },
  scale: {
    name: '电子台秤',
    art: [
      tube('steel', 14, 'M80 70V-86'),
      box('toneY', 76, -110, 134, 62, 10),
      box('green', 76, -112, 110, 38, 4),
      text('dark', 76, -100, 32, '12.50'),
      path('steelY', 'M-120 42H92l38 44H-148z'),
      box('darkY', -9, 98, 280, 26, 6),
      both(box('dark', -110, 118, 34, 14, 4)),
      path('steelLight', 'M-106 50H84l8 8h-206z'),
    ],
  },
  hangers: {
    name: '衣架',
    art: [-24, 0, 24].map((shift, index) =>
      turn(
        shift / 3,
        tube(index % 2 ? 'steel' : 'tone', 13, `M0 ${-50 + shift}v-14c0-14 26-14 24-34-4-24-40-20-40 2`),
        tube(
          index % 2 ? 'steel' : 'tone',
          15,
          `M0 ${-50 + shift}L-136 ${32 + shift}q-12 18 8 18H128q20 0 8-18z`,
        ),
      ),
    ),
  },
  rack: {
    name: '仓储货架',
    art: [
      ...[-104, -30, 44, 118].map(y => box('toneDark', 0, y + 8, 272, 8, 2) + box('toneY', 0, y, 280, 14, 3)),
      both(box('steelX', -134, 4, 18, 286, 3), line('steelDark', 4, 'M-134-128v260')),
      ...[
        [-86, 18, 62, 40],
        [-16, 14, 56, 46],
        [66, 20, 80, 34],
        [-70, -60, 90, 46],
        [50, -64, 66, 54],
        [-54, 90, 110, 42],
        [64, 86, 70, 50],
      ].map(
        ([x, y, width, height]) =>
          box('woodY', x!, y!, width!, height!, 3) + box('woodDark', x!, y!, 12, height!),
      ),
    ],
  },
  mousetrap: {
    name: '捕鼠夹',
    lean: -16,
    art: [
      box('woodY', 0, 6, 276, 150, 6),
      line('woodDark', 3, 'M-130-30H130M-130 20H130M-130 60H130'),
      tube('steel', 8, 'M-10-62H108V74H-10'),
      tube('steel', 12, 'M-10-66V78'),
      line('steelDark', 4, 'M-18-50h16M-18-38h16M-18-26h16M-18 38h16M-18 50h16M-18 62h16'),
      path('yellowY', 'M-104-16h54v44h-54z'),
      disc('yellowDark', -86, 2, 5),
      disc('yellowDark', -68, 12, 4),
    ],
  },
  stove: {
    name: '燃气灶',
    art: [
      box('darkY', 0, 6, 300, 210, 14),
      both(
        ring('steel', -72, -20, 46, 8),
        disc('steelDark', -72, -20, 26),
        disc('brassY', -72, -20, 17),
        line('steel', 9, 'M-72-78v24M-72 14v24M-130-20h24M-38-20h24'),
        disc('toneY', -56, 82, 19),
        line('white', 4, 'M-56 82v-13'),
      ),
    ],
  },
  umbrella: {
    name: '户外遮阳伞',
    art: [
      box('steelX', 0, 30, 12, 210, 3),
      path(
        'toneY',
        'M0-130C70-124 130-76 148-12c-30-14-52-14-76 0-22-14-48-16-72 0-24-16-50-14-72 0-24-14-46-14-76 0C-130-76-70-124 0-130z',
      ),
      path('white', 'M0-130C40-110 68-60 72-12 50-26 24-28 0-12c-24-16-50-14-72 0C-68-60-40-110 0-130z'),
      path('toneY', 'M0-130c14 30 22 74 24 112-8-2-16 0-24 6-8-6-16-8-24-6 2-38 10-82 24-112z'),
      path('stoneY', 'M-46 126h92l14 18H-60z'),
      disc('steelDark', 0, -132, 6),
    ],
  },
}
