/*
 * Holds the drawings of building supplies as data: a name, the art and, for some, a lean. The art
 * is a list of SVG pieces made by the helpers from shapes, and it is put together once, when the
 * module loads. Pieces are painted in their order, so what lies behind comes first and labels come
 * after the surface they stand on. Coordinates run around a middle at 0 0, with y growing
 * downwards, so negative values lie in the upper half.
 */
import { box, disc, hole, line, move, oval, path, text, tube, turn, type Kind } from './shapes'

/**
 * Draws one brick with three holes, as a single string that can be placed or turned as a whole.
 * The holes are counted from x and y, so they move along with the brick. The pile in bricks relies
 * on the size of 140 by 62: neighbours at -74 and 74 are 148 apart, which leaves a joint of 8, and
 * rows at 92 and 26 are 66 apart, which leaves 4. Another size here needs other places there. It
 * has to stand above building, which calls it while loading.
 */
const brick = (x: number, y: number) =>
  box('redY', x, y, 140, 62, 5) +
  [-40, 0, 40].map(shift => oval('redDark', x + shift, y - 6, 13, 13)).join('')

/**
 * The key is any string to the compiler, so a misspelt one isn't caught. Where numbers depend on
 * each other, change them together. In electricTape the rolls stand at 78, 34, -10 and -54, one
 * height of 44 apart, and are painted from the bottom up, so each covers the top of the one below.
 * The last top lies at -54 - 22 = -76, where the white oval is set. In tape the core reaches out
 * to 78, over the inner edge of the roll at 74, so no gap shows. A lean stands beside the art and
 * isn't worked into its coordinates.
 */
export const building: Record<string, Kind> = {
  paint: {
    name: '乳胶漆',
    art: [
      tube('steel', 7, 'M-104-62C-96-172 96-172 104-62'),
      path('steelX', 'M-112-84h224V116c0 18-224 18-224 0z'),
      path('toneX', 'M-112-46h224V86c0 18-224 18-224 0z'),
      oval('steelDark', 0, -84, 112, 22),
      oval('steelLight', 0, -86, 104, 18),
      oval('toneY', 0, -84, 92, 14),
      path('tone', 'M40-74h26v62c0 16-22 16-22 0v-22c0-8-4-10-4-16z'),
      disc('white', 0, 36, 46),
      path('toneY', 'M0 4c20 26 28 36 28 48a28 28 0 0 1-56 0c0-12 8-22 28-48z'),
    ],
  },
  brush: {
    name: '油漆刷',
    lean: 28,
    art: [
      path('woodX', 'M-18 0C-14 34-16 70-20 104c-4 30 6 46 20 46s24-16 20-46C16 70 14 34 18 0z'),
      disc('woodDark', 0, 124, 9),
      path('woodX', 'M-56-22h112c0 22-22 30-40 34h-32c-18-4-40-12-40-34z'),
      box('steelY', 0, -38, 120, 44, 4),
      line('steelDark', 3, 'M-58-52H58M-58-24H58'),
      path('stoneX', 'M-58-60h116l4-58c-12-12-20-4-30-12-12 8-20-4-32-4s-22 10-32 4c-10 8-20 0-32 12z'),
      path('toneX', 'M-61-100h122l2-20c-12-14-20-6-30-14-12 8-20-4-33-4s-22 10-32 4c-10 8-20 2-32 14z'),
    ],
  },
  roller: {
    name: '滚筒刷',
    lean: 12,
    art: [
      tube('steel', 11, 'M88-92h40q12 0 12 12v42q0 12-12 12H12q-12 0-12 12v52'),
      box('toneY', -20, -94, 220, 76, 22),
      line('toneLight', 4, 'M-108-112H64M-112-96H70'),
      box('white', -130, -94, 12, 52, 5),
      box('white', 90, -94, 12, 52, 5),
      path('darkX', 'M-17 30h34l6 90c0 18-8 28-23 28s-23-10-23-28z'),
      line('steel', 4, 'M-14 60h28M-14 74h28M-14 88h28'),
    ],
  },
  tape: {
    name: '封箱胶带',
    art: [
      path('toneY', 'M-20 106H146v30H-20z'),
      line('toneLight', 4, 'M0 112h140'),
      path('toneX', hole(122, -14, 14) + hole(74, -14, 14)),
      `<circle fill="none" stroke="@toneLight" stroke-width="3" cx="-14" cy="14" r="108" opacity=".7"/><circle fill="none" stroke="@toneDark" stroke-width="3" cx="-14" cy="14" r="94" opacity=".6"/>`,
      path('woodY', hole(78, -14, 14) + hole(64, -14, 14)),
    ],
  },
  electricTape: {
    name: '电工胶布',
    art: [
      ...(['red', 'yellow', 'green', 'tone'] as const).map((material, index) =>
        move(
          0,
          78 - index * 44,
          oval(`${material}Dark`, 0, 22, 110, 40),
          box(`${material}X`, 0, 0, 220, 44),
          oval(`${material}Y`, 0, -22, 110, 40),
        ),
      ),
      oval('white', 0, -76, 62, 22),
      oval('dark', 0, -74, 52, 17),
    ],
  },
  glue: {
    name: '万能胶',
    lean: 14,
    art: [
      path('whiteX', 'M-6-150H6l12 46h-36z'),
      box('toneX', 0, -96, 56, 28, 5),
      line('toneDark', 3, 'M-18-106v20M-9-106v20M0-106v20M9-106v20M18-106v20'),
      path('yellowX', 'M-28-82h56c4 22 34 26 34 60V140H-62V-22c0-34 30-38 34-60z'),
      path('toneX', 'M-62 0H62v96H-62z'),
      text('white', 0, 46, 34, '强力'),
      text('white', 0, 82, 26, '万能胶'),
      box('steelY', 0, 142, 132, 14, 3),
    ],
  },
  sealant: {
    name: '玻璃胶',
    lean: 18,
    art: [
      path('whiteX', 'M-8-150H8l12 64h-40z'),
      box('whiteX', 0, -80, 72, 16, 4),
      box('whiteX', 0, 38, 92, 224, 8),
      box('toneX', 0, 36, 92, 150),
      box('toneDark', 0, -30, 92, 12),
      text('white', 0, 24, 26, '玻璃胶'),
      text('white', 0, 52, 17, '中性防霉'),
      path('white', 'M0 68c10 12 14 18 14 24a14 14 0 0 1-28 0c0-6 4-12 14-24z'),
    ],
  },
  cement: {
    name: '水泥',
    art: [
      path(
        'stoneX',
        'M-98-132c30 10 166 10 196 0l8 20c-8 70-8 150 4 232-40 20-180 20-220 0 12-82 12-162 4-232z',
      ),
      path('stoneLight', 'M-98-132c30 10 166 10 196 0l6 20c-40 10-168 10-208 0z'),
      path('toneX', 'M-100-60c60 12 140 12 200 0-2 46-2 84 2 120-60 12-144 12-204 0 4-36 4-74 2-120z'),
      text('white', 0, 10, 50, '水泥'),
      text('white', 0, 42, 24, '42.5  50kg'),
    ],
  },
  puttyKnife: {
    name: '腻子刀',
    lean: 26,
    art: [
      path('steelX', 'M-72-136H72L20 8h-40z'),
      path('steelLight', 'M-72-136H72l-4 12H-68z'),
      box('steelY', 0, 14, 44, 22, 4),
      path('toneX', 'M-20 24h40c8 36 8 74 0 108-4 16-36 16-40 0-8-34-8-72 0-108z'),
      disc('toneDark', 0, 124, 8),
    ],
  },
  bricks: {
    name: '红砖',
    art: [
      brick(-74, 92),
      brick(74, 92),
      brick(0, 26),
      brick(-74, -40),
      brick(74, -40),
      turn(-8, brick(10, -104)),
    ],
  },
  sprayPaint: {
    name: '自喷漆',
    art: [
      box('whiteX', 0, -134, 28, 26, 5),
      disc('dark', 4, -136, 4),
      path('steelX', 'M-30-118h60c8 6 36 12 36 34H-66c0-22 28-28 36-34z'),
      box('toneX', 0, 32, 132, 230, 8),
      box('steelX', 0, 142, 136, 12, 4),
      path('toneLight', 'M-50-66h10v190h-10z'),
      path('white', 'M-66-6h132v70H-66z'),
      text('tone', 0, 41, 34, '自喷漆'),
    ],
  },
  tiles: {
    name: '瓷砖',
    art: [
      turn(-8, box('toneDark', -18, 14, 220, 220, 4), box('toneY', -18, 8, 220, 220, 4)),
      turn(
        6,
        box('stoneDark', 20, 8, 220, 220, 4),
        box('whiteX', 20, 2, 220, 220, 4),
        line(
          'stone',
          3,
          'M-90-60C-30-80-10 0 60-20s40 50 70 30M-90 40c50-20 70 60 130 40s30 20 60 10M-40-106c10 40 50 30 60 60',
        ),
      ),
    ],
  },
  wheelbarrow: {
    name: '独轮手推车',
    art: [
      line('steelDark', 12, 'M36 30l24 104h34M60 134H30'),
      tube('steel', 13, 'M-88 88L24 36 136-14'),
      box('darkY', 138, -16, 44, 18, 8),
      path('toneY', 'M-126-70H104L54 40H-62z'),
      path('toneDark', 'M-132-82H110v14H-132z'),
      path('toneLight', 'M-104-58H70l-6 12H-98z'),
      disc('darkY', -90, 88, 48),
      disc('steelY', -90, 88, 26),
      disc('dark', -90, 88, 8),
    ],
  },
}
