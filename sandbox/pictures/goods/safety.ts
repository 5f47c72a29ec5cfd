/*
 * Holds drawings of protective gear and site warning goods as data: each entry pairs a Chinese
 * name with SVG fragments that the helpers in ./shapes build once, when the module loads. The
 * fragments carry paint names instead of colours. Their order in a list is the stacking order,
 * because SVG paints later elements over earlier ones: the mask's strap and the extinguisher's
 * hose come first to run behind the body, while highlights and labels come after what they lie on.
 * Extinguisher, cone and warning tape name no tone paint, so a change of tone leaves them as they
 * are.
 */
import { both, box, disc, hole, line, move, oval, path, text, tube, turn, type Kind } from './shapes'

/**
 * A raw "<g ...>" string must keep its "</g>" in the same list, or the joined picture is no longer
 * well formed. For side -1 the glove is mirrored first, then turned by -12 degrees, then moved to
 * -70 -8, so the two lean apart. The smaller boot is drawn first and the full-sized one overlaps
 * it. In the tape, turn() stands inside move(), so the ten marks, 36 degrees apart, circle the
 * roll's own centre at -14 -16; step 5 puts one at the bottom. The wooden core, drawn last, covers
 * their inner ends.
 */
export const safety: Record<string, Kind> = {
  gloves: {
    name: '劳保手套',
    art: [-1, 1].map(side =>
      move(
        side * 70,
        side * 8,
        turn(
          side * 12,
          `<g transform="scale(${side} 1)">`,
          path('whiteX', 'M-48 20h92v92q-46 14-92 0z'),
          line('tone', 7, 'M-48 84q46 12 92 0M-48 100q46 12 92 0'),
          path(
            'toneX',
            'M-50 40V-86c0-18 22-18 22 0v-34c0-18 24-18 24 0v-8c0-18 24-18 24 0v18c0-16 22-16 22 2v76c8-16 20-32 34-24 12 8-2 24-10 42-8 22-12 40-22 54z',
          ),
          line('toneDark', 3.5, 'M-28-84v56M-4-116v86M20-110v80'),
          '</g>',
        ),
      ),
    ),
  },
  helmet: {
    name: '安全帽',
    art: [
      path('toneX', 'M-128 48C-128-50-70-108 0-108S128-50 128 48z'),
      path('toneLight', 'M-100 10C-96-40-70-72-44-84c-18 26-30 56-32 94z'),
      path('toneY', 'M-24-116h48c8 50 10 110 8 164h-64c-2-54 0-114 8-164z'),
      path('toneY', 'M-146 46c80-20 212-20 292 0 10 18-6 32-28 30C50 62-50 62-118 76c-22 2-38-12-28-30z'),
      line('dark', 7, 'M-104 80c10 40 50 54 88 52M104 80c-10 40-50 54-88 52'),
      box('darkY', 0, 132, 40, 16, 6),
    ],
  },
  goggles: {
    name: '护目镜',
    art: [
      path('darkY', 'M-156-22l34-6v58l-34-6zM156-22l-34-6v58l34-6z'),
      path(
        'toneY',
        'M-98-66H98c26 0 38 20 38 54 0 46-22 76-62 76C44 64 26 24 0 24S-44 64-74 64c-40 0-62-30-62-76 0-34 12-54 38-54z',
      ),
      path(
        'glassY',
        'M-94-48H94c16 0 24 14 24 36 0 34-14 58-44 58C48 46 34 6 0 6S-48 46-74 46c-30 0-44-24-44-58 0-22 8-36 24-36z',
      ),
      path('whiteLight', 'M-88-36h40l-40 60c-10-14-14-50 0-60zM20-36h20L10-6H-4z'),
    ],
  },
  mask: {
    name: '防尘口罩',
    art: [
      tube('dark', 6, 'M-96-20C-150-90-60-140 0-128S150-90 96-20'),
      path('whiteX', 'M-104-6c30-30 70-68 104-68S74-36 104-6c6 50-40 110-104 110S-110 44-104-6z'),
      line('stone', 4, 'M-100-2C-40 20 40 20 100-2M-94 40c50 24 138 24 188 0'),
      disc('toneDark', 36, 36, 34),
      disc('toneY', 36, 34, 31),
      line('toneDark', 5, 'M18 24h36M16 34h40M18 44h36'),
      box('steelY', 0, -62, 62, 10, 5),
    ],
  },
  boots: {
    name: '劳保雨靴',
    art: [
      [-32, -18, 0.94],
      [32, 14, 1],
    ].map(([x, y, factor]) =>
      move(
        x!,
        y!,
        `<g transform="scale(${factor})">`,
        path('toneX', 'M-62-138H12V28c10 26 74 24 88 56 4 14 4 22 2 32H-62z'),
        box('toneDark', -25, -132, 82, 18, 6),
        path('darkY', 'M-66 108H104v26H26l-8-8h-26v8h-58z'),
        path('toneLight', 'M-48-110h10V80h-10z'),
        '</g>',
      ),
    ),
  },
  vest: {
    name: '反光背心',
    art: [
      both(
        path('toneX', 'M-58-138h26c4 46 18 72 32 92v180H-104V-32c18-24 40-60 46-106z'),
        path('whiteY', 'M-104 10H0v26h-104zM-104 68H0v26h-104z'),
        path('whiteX', 'M-62-88l18 0v98h-24z'),
      ),
      line('dark', 4, 'M0-44v178'),
    ],
  },
  earmuffs: {
    name: '隔音耳罩',
    art: [
      tube('dark', 20, 'M-104 30v-46a104 104 0 0 1 208 0v46'),
      line('steel', 6, 'M-104 10v60M104 10v60'),
      both(
        box('darkX', -82, 60, 30, 112, 15),
        path('toneX', 'M-92 2c-38 0-52 26-52 58s14 58 52 58z'),
        path('toneLight', 'M-122 30h8v60h-8z'),
      ),
    ],
  },
  cone: {
    name: '反光路锥',
    art: [
      box('darkY', 0, 126, 252, 28, 8),
      path('redX', 'M-20-140h40l74 254H-94z'),
      path('whiteX', 'M-39-76h78l16 54h-110zM-65 14h130l17 54H-82z'),
      oval('redDark', 0, -140, 20, 6),
    ],
  },
  extinguisher: {
    name: '灭火器',
    art: [
      tube('dark', 15, 'M22-104C110-116 118-20 96 62'),
      path('darkX', 'M86 56h22l8 50H80z'),
      path('redX', 'M-76-34c0-40 34-56 70-56s70 16 70 56v168c0 10-140 10-140 0z'),
      box('steelX', -6, -98, 40, 24, 4),
      path('darkY', 'M-70-142L40-128v14h-52l-58-10zM-56-110h80v14h-80z'),
      disc('yellowY', 32, -106, 13),
      box('white', -6, 40, 140, 76),
      text('red', -6, 36, 30, '灭火器'),
      text('dark', -6, 64, 20, '4kg 干粉'),
    ],
  },
  warningTape: {
    name: '警示胶带',
    art: [
      `<g transform="translate(0 22)">`,
      path('yellowY', 'M-20 66H150v38H-20z'),
      path('dark', 'M10 104l24-38h22l-24 38zM62 104l24-38h22l-24 38zM114 104l24-38h12v12l-14 26z'),
      path('yellowX', hole(120, -14, -16) + hole(56, -14, -16)),
      ...Array.from({ length: 10 }, (_, step) =>
        move(-14, -16, turn(step * 36, path('dark', 'M-12-120h24l14 62h-20z'))),
      ),
      path('woodY', hole(62, -14, -16) + hole(48, -14, -16)),
      '</g>',
    ],
  },
}
