/*
 * Draws hand tools as SVG fragments, keyed by the id under which index.ts looks them up. The shape
 * helpers return strings, and an entry's art lists them from back to front, since thing joins them
 * in order and SVG paints later markup over earlier. Coordinates are centred on 0, 0 with y
 * growing downwards, because thing moves that origin to its place in the picture and turns the art
 * about it by lean degrees. Colours stay symbolic here, such as toneX, until thing passes the
 * joined art through paint, so one entry can appear in several tones.
 */
import { both, box, disc, hexagon, hole, line, path, size, tube, type Kind } from './shapes'

/**
 * Shared by pliers, needlePliers and cutters, which put it first so that their jaws cover its
 * upper ends. The path runs down the left side, from -12 4 to -36 136, and both adds the mirror
 * image. The jaw outlines of the three entries come down to 0 4, in pliers by -148 + 74 + 78 = 4,
 * which is the height where the handles start. Moving one end alone would break that joint in
 * three drawings. The constant is a plain string with its colour still unresolved, so sharing it
 * does not tie the pictures to one tone.
 */
const plierHandles = both(tube('tone', 30, 'M-12 4C-44 34-48 84-36 136'))
/**
 * The wide disc comes first, as the dark one of radius 7 has the same centre and would vanish
 * beneath it. The entries put the pivot last in their art, over jaws and seam line. Its top edge
 * lies at -30 - 18 = -48, so the seams that stop at -50 in pliers and needlePliers and at -56 in
 * cutters end just above it. A smaller radius or a lower centre would widen that gap.
 */
const plierPivot = disc('steelY', 0, -30, 18) + disc('steelDark', 0, -30, 7)

/**
 * Some entries compute their coordinates. In hexKeys the index shrinks width and length together:
 * index 0 gives width 20 and M-92 138V-92, index 4 gives width 8 and M76 74V12. In saw, 21 points
 * step left by 9 from x 152 to -28, and the even steps form the tooth tips, so the edge runs from
 * 152 28 over 143 21.2 to -28 52 before it meets -34 50. In spanner, hole and hexagon yield path
 * data joined in one path, and the evenodd rule set by thing turns the inner outline into an
 * opening.
 */
export const handTools: Record<string, Kind> = {
  hammer: {
    name: '羊角锤',
    lean: 32,
    art: [
      box('woodX', 0, 30, 24, 230, 8),
      box('toneX', 0, 92, 34, 116, 14),
      line('toneDark', 4, 'M-10 62h20M-10 80h20M-10 98h20M-10 116h20'),
      path('steelY', 'M-96-136h32l10 10h72c46 0 74 14 90 62-30-28-58-26-90-24h-72l-10 10h-32z'),
      box('steelX', 0, -102, 36, 56, 6),
    ],
  },
  mallet: {
    name: '橡胶锤',
    lean: 32,
    art: [
      box('woodX', 0, 40, 26, 220, 10),
      box('darkY', 0, -92, 190, 92, 18),
      box('toneY', 0, -92, 96, 92, 4),
      box('woodX', 0, -142, 26, 12, 3),
    ],
  },
  screwdriver: {
    name: '螺丝刀',
    lean: 42,
    art: [
      size(
        1.24,
        path('steelX', 'M-7-10V-134l-3-16h20l-3 16V-10z'),
        box('steelX', 0, -14, 26, 18, 4),
        path('toneX', 'M-18-8h36l8 22v14l-6 12 10 22v62c0 18-14 26-30 26s-30-8-30-26V62l10-22-6-12V14z'),
        line('toneDark', 6, 'M-15 70v54M0 68v64M15 70v54'),
        box('dark', 0, 40, 38, 8, 3),
      ),
    ],
  },
  pliers: {
    name: '钢丝钳',
    lean: 24,
    art: [
      plierHandles,
      both(path('steelX', 'M0-148c-28 2-38 38-38 74 0 36 12 58 38 78z')),
      line('steelDark', 3, 'M0-146V-50M-12-132h24M-14-122h28M-15-112h30M-16-102h32M-17-92h34'),
      plierPivot,
    ],
  },
  needlePliers: {
    name: '尖嘴钳',
    lean: 24,
    art: [
      plierHandles,
      both(path('steelX', 'M0-150c-9 0-10 40-20 78-12 36-6 58 20 76z')),
      line('steelDark', 3, 'M0-148V-50M-7-128h14M-8-118h16M-9-108h18M-11-98h22M-13-88h26'),
      plierPivot,
    ],
  },
  cutters: {
    name: '斜口钳',
    lean: 24,
    art: [
      plierHandles,
      both(path('steelX', 'M0-118c-34 4-52 26-50 54 2 32 22 50 50 68z')),
      line('steelDark', 4, 'M0-118V-56'),
      both(path('steelLight', 'M-2-114c-14 6-22 16-24 28l22 16z')),
      plierPivot,
    ],
  },
  wrench: {
    name: '活动扳手',
    lean: 32,
    art: [
      path('steelX', 'M-18-50h36l4 178c0 16-10 22-22 22s-22-6-22-22zM-7 126a7 7 0 1 0 14 0a7 7 0 1 0-14 0z'),
      box('toneX', 0, 44, 24, 96, 10),
      path('steelX', 'M-20-44c-34-12-44-48-34-84l22-20 12 50h26l16-26c22 10 34 34 26 56-6 16-24 26-44 28z'),
      path('steelY', 'M-2-98h24l18-50c26 16 36 54 22 82l-20 6z'),
      box('dark', 14, -60, 26, 20, 4),
      line('steelLight', 2, 'M7-68v16M14-68v16M21-68v16'),
    ],
  },
  spanner: {
    name: '两用扳手',
    lean: 38,
    art: [
      size(
        1.16,
        box('steelX', 0, 10, 26, 190, 4),
        box('steelDark', 0, 10, 10, 130, 5),
        path('steelX', 'M-17-150v34a17 17 0 0 0 34 0v-34c40 14 46 66 0 88h-34c-46-22-40-74 0-88z'),
        path('steelY', hole(38, 0, 112) + hexagon(21, 0, 112)),
      ),
    ],
  },
  pipeWrench: {
    name: '管钳',
    lean: 32,
    art: [
      path('toneX', 'M-20-40h40l4 168c0 14-10 22-24 22s-24-8-24-22zM-7 128a7 7 0 1 0 14 0a7 7 0 1 0-14 0z'),
      path('toneX', 'M-34-58h62v36h-54z'),
      path('steelX', 'M-22-40v-72c0-28 24-38 50-38h30v28H34c-14 0-22 6-22 18v64z'),
      path('steelY', 'M-2-82h66l-6 26H-2z'),
      line('steelDark', 3, 'M20-80v8M30-80v8M40-80v8M50-80v8M36-122v-8M46-122v-8M56-122v-8'),
      box('darkX', -4, -22, 50, 20, 4),
      line('steelLight', 2, 'M-20-30v16M-10-30v16M0-30v16M10-30v16'),
    ],
  },
  sockets: {
    name: '套筒组套',
    art: [
      box('darkY', 0, 0, 300, 210, 18),
      box('toneY', 0, 0, 276, 186, 12),
      ...[-105, -63, -21, 21, 63, 105].map(
        (x, index) =>
          disc('toneDark', x, -56, 19) +
          disc('steelX', x, -56, 16) +
          path('dark', hexagon(6 + index / 2, x, -56)),
      ),
      ...[-96, -48, 0, 48].map(
        x => disc('toneDark', x, -4, 23) + disc('steelX', x, -4, 20) + path('dark', hexagon(11, x, -4)),
      ),
      box('steelX', 104, -4, 30, 40, 5),
      box('toneDark', 0, 56, 252, 42, 12),
      box('steelY', -54, 56, 128, 14, 5),
      disc('steelY', 26, 56, 18),
      box('darkY', -88, 56, 62, 22, 9),
      box('steelY', 88, 56, 54, 12, 3),
    ],
  },
  hexKeys: {
    name: '内六角扳手',
    lean: 16,
    art: [0, 1, 2, 3, 4].map(index =>
      tube(
        index % 2 ? 'tone' : 'steel',
        20 - index * 3,
        `M${-92 + index * 42} ${138 - index * 16}V${-92 + index * 26}q0-18 18-18h${56 - index * 9}`,
      ),
    ),
  },
  saw: {
    name: '手板锯',
    lean: -18,
    art: [
      path(
        'steelY',
        `M-34-46L156-14V18L${Array.from({ length: 21 }, (_, step) => `${152 - step * 9} ${step % 2 ? 20 + step * 1.2 : 28 + step * 1.2}`).join('L')}L-34 50z`,
      ),
      path(
        'toneY',
        'M-28-58c-30-2-62-6-88 4-26 10-36 34-34 60 2 30 20 54 52 58 26 2 54-4 76-14zM-56-26c10 12 10 34 0 48-14 12-40 18-54 8-14-12-12-44 2-54 14-8 38-10 52-2z',
      ),
      disc('steelLight', -40, -32, 5),
      disc('steelLight', -40, 34, 5),
    ],
  },
  hacksaw: {
    name: '钢锯架',
    lean: -16,
    art: [
      tube('steel', 13, 'M144 36V-34q0-18-18-18H-76'),
      box('steelY', 34, 38, 224, 12, 1),
      line('steelDark', 3, 'M-70 46H140'),
      path(
        'toneY',
        'M-60-66h-40c-34 0-50 26-46 62 4 40 24 72 54 78 18 2 34-8 34-24zM-78-38v64c-10 10-26 6-34-8-10-20-8-48 8-56z',
      ),
      box('steelX', 144, 38, 18, 26, 4),
    ],
  },
  chisel: {
    name: '木工凿',
    lean: 40,
    art: [
      size(
        1.22,
        path('steelX', 'M-16-8l-4-126h40l-4 126z'),
        path('steelLight', 'M-20-132l4-18h32l4 18z'),
        box('brassX', 0, 0, 34, 22, 5),
        path('woodX', 'M-17 10h34c12 40 14 80 6 116h-46c-8-36-6-76 6-116z'),
        box('steelX', 0, 134, 50, 18, 6),
      ),
    ],
  },
  file: {
    name: '锉刀',
    lean: 40,
    art: [
      size(
        1.22,
        path('steelX', 'M-19 10v-140q19-22 38 0v140l-12 18h-14z'),
        line(
          'steelDark',
          2.5,
          'M-17-122l34 20M-17-106l34 20M-17-90l34 20M-17-74l34 20M-17-58l34 20M-17-42l34 20M-17-26l34 20',
        ),
        line(
          'steelDark',
          2.5,
          'M17-122l-34 20M17-106l-34 20M17-90l-34 20M17-74l-34 20M17-58l-34 20M17-42l-34 20M17-26l-34 20',
        ),
        path('toneX', 'M-15 22h30c4 22 12 34 12 62 0 40-10 66-27 66s-27-26-27-66c0-28 8-40 12-62z'),
        box('dark', 0, 30, 32, 10, 3),
      ),
    ],
  },
  cutter: {
    name: '美工刀',
    lean: 40,
    art: [
      size(
        1.22,
        path('steelX', 'M-13-40v-72l26-36v108z'),
        line('steelDark', 2, 'M-13-92l26-14M-13-72l26-14M-13-52l26-14'),
        path('toneX', 'M-19-58h38l5 30v150c0 18-10 28-24 28s-24-10-24-28V-28z'),
        box('steelDark', 0, 20, 14, 120, 6),
        box('darkX', 0, -14, 26, 40, 7),
        line('steelLight', 2, 'M-7-24h14M-7-16h14M-7-8h14'),
        line('toneDark', 4, 'M-17 100h34M-17 112h34M-17 124h34'),
      ),
    ],
  },
  riveter: {
    name: '拉铆枪',
    lean: 10,
    art: [
      tube('tone', 28, 'M8-64C30-10 52 60 58 136'),
      tube('tone', 28, 'M-30-48C-44 10-50 70-46 136'),
      path('steelX', 'M-42-104h64l20 62-30 24h-50l-20-30z'),
      box('steelX', -10, -120, 26, 40, 4),
      box('brassX', -10, -144, 14, 16, 3),
      disc('steelDark', -14, -48, 10),
      disc('steelDark', 16, -56, 8),
    ],
  },
  stapleGun: {
    name: '码钉枪',
    art: [
      path('steelY', 'M-128-30h250l14 28v52H-128z'),
      path('darkY', 'M-128 34h264v22H-128z'),
      path('toneY', 'M-146-86c60-34 150-30 236 26l42 30-18 22-50-24C-10-66-80-62-126-50z'),
      disc('steelDark', 100, -22, 10),
      box('steelX', 122, 58, 28, 26, 3),
      box('toneDark', -40, 4, 110, 24, 6),
    ],
  },
}
