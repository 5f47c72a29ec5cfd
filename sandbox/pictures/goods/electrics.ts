/*
 * Builds vector pictures of electrical goods out of small pieces of SVG markup. Each entry of the
 * exported table pairs a key with a Chinese display name, a list of fragments and sometimes a
 * lean. The two local functions supply details that entries place among their other shapes.
 * Fragments are plain strings, so they can be joined with + or spread from a mapped list, and
 * later ones paint over earlier ones. Coordinates run about 150 units either way from a zero point
 * in the middle, with y growing downwards. All the markup is built once, when the module loads.
 */
import {
  both,
  box,
  disc,
  hole,
  line,
  move,
  oval,
  path,
  ring,
  size,
  text,
  tube,
  turn,
  type Kind,
} from './shapes'

/**
 * Stacks four ribs that step down by 12 and narrow by 2 each time, then closes them with a dark
 * tip. For the bulb's call with y 98 and width 66, the ribs sit at 98, 110, 122 and 134 with
 * widths 66, 64, 62 and 60. At 10 high they leave gaps of 2, and the tip starts at 140, just under
 * the last one. The tip stays 32 wide whatever the width, so a much narrower base would no longer
 * fit it. The join is needed because adding a bare array to a string would put commas into the
 * markup.
 */
const screwBase = (y: number, width: number) =>
  [0, 1, 2, 3].map(step => box('steelX', 0, y + step * 12, width - step * 2, 10, 5)).join('') +
  path('dark', `M-16 ${y + 42}h32l-8 14h-16z`)

/**
 * Draws three dark slots around a local zero point and then shifts the whole group to x and y, so
 * the tilts of 28 degrees do not depend on where the group lands. The power strip calls it at x
 * -62, 8 and 78. The cable drum instead passes 0, 0, scales the result by 1.5 and moves it
 * afterwards: the upright 8 by 22 slot becomes 12 by 33, while the offset of -20 stays unscaled.
 * Passing -20 in here would have turned it into -30. The socket entry draws its own, larger slots,
 * so edits here do not reach it.
 */
const socketHoles = (x: number, y: number) =>
  move(
    x,
    y,
    turn(28, box('dark', -17, 4, 8, 24, 2)),
    turn(-28, box('dark', 17, 4, 8, 24, 2)),
    box('dark', 0, -18, 8, 22, 2),
  )

/**
 * List order is paint order: the heater lays strokes of 15, 8 and 3 on one line, so the narrow
 * ones must follow the wide ones to stay visible, and its grille comes after them. Paint names
 * inside raw markup carry an @, which must be replaced by a real colour before display. Index
 * tests rely on 0 being false, so the first light tube gets steelX ends and the second toneX. The
 * doorbell shortens its lines evenly: at y -40 the start moves right by 13.3 and the length drops
 * by 26.7, which keeps the centre at -46.
 */
export const electrics: Record<string, Kind> = {
  bulb: {
    name: 'LED灯泡',
    art: [
      path('whiteY', 'M0-146c62 0 98 46 98 98 0 44-28 62-42 98h-112c-14-36-42-54-42-98 0-52 36-98 98-98z'),
      `<circle fill="@yellowLight" opacity=".7" cy="-50" r="66"/><circle fill="@yellow" opacity=".35" cy="-50" r="40"/>`,
      path('toneX', 'M-56 46H56L38 92h-76z'),
      screwBase(98, 66),
      line('whiteLight', 9, 'M-80-50c2-36 20-62 48-74'),
    ],
  },
  tubeLight: {
    name: 'LED灯管',
    lean: 40,
    art: [-44, 44].map((x, index) =>
      move(
        x,
        0,
        box('whiteX', 0, 0, 40, 296, 18),
        box(index ? 'toneX' : 'steelX', 0, -134, 42, 30, 8),
        box(index ? 'toneX' : 'steelX', 0, 134, 42, 30, 8),
        line('steelDark', 5, 'M-8-150v-10M8-150v-10M-8 150v10M8 150v10'),
        box('yellowLight', -4, 0, 12, 220, 6),
      ),
    ),
  },
  ceilingLamp: {
    name: '吸顶灯',
    art: [
      oval('toneY', 0, -8, 150, 66),
      path('whiteY', 'M-140 0c10 66 76 92 140 92S130 66 140 0z'),
      oval('yellowLight', 0, 0, 140, 54),
      oval('white', 0, -2, 118, 42),
      path('whiteLight', 'M-104 34c20 24 50 36 84 40v8c-44-4-80-20-94-46z'),
    ],
  },
  deskLamp: {
    name: '护眼台灯',
    art: [
      oval('toneDark', 10, 128, 92, 20),
      oval('toneY', 10, 120, 92, 20),
      tube('steel', 15, 'M30 114L66-2-22-96'),
      disc('toneY', 66, -2, 15),
      turn(-40, path('toneY', 'M-26-136h66l44 76h-154z'), oval('yellowLight', 7, -60, 76, 15)),
    ],
  },
  floodlight: {
    name: 'LED投光灯',
    art: [
      tube('dark', 15, 'M-136 6v86q0 18 18 18h236q18 0 18-18V6'),
      box('toneY', 0, -20, 264, 200, 14),
      box('dark', 0, -20, 236, 172, 8),
      ...[-66, -22, 22].flatMap(y =>
        [-84, -42, 0, 42, 84].map(x => box('yellowLight', x, y, 30, 30, 5) + disc('yellow', x, y, 8)),
      ),
      both(disc('steelY', -136, 10, 14)),
      text('white', 0, 60, 17, '100W IP66'),
    ],
  },
  switch: {
    name: '墙壁开关',
    art: [
      box('stoneDark', 0, 4, 260, 260, 18),
      box('whiteY', 0, 0, 260, 260, 18),
      both(box('stone', -53, 0, 104, 204, 8), box('whiteY', -53, -2, 98, 198, 8)),
      both(box('tone', -53, 76, 30, 8, 4)),
      path('stoneLight', 'M-102-100H-4V0h-98zM4 0h98v98H4z'),
    ],
  },
  socket: {
    name: '五孔插座',
    art: [
      box('toneDark', 0, 5, 262, 262, 20),
      box('toneY', 0, 0, 262, 262, 20),
      box('white', 0, 0, 218, 218, 12),
      box('dark', -20, -50, 9, 30, 3),
      box('dark', 20, -50, 9, 30, 3),
      move(
        0,
        38,
        turn(30, box('dark', -28, 8, 10, 32, 3)),
        turn(-30, box('dark', 28, 8, 10, 32, 3)),
        box('dark', 0, -14, 10, 30, 3),
      ),
    ],
  },
  powerStrip: {
    name: '接线板',
    lean: -22,
    art: [
      tube('dark', 15, 'M134 0h14c30 0 24 40 0 50'),
      box('stoneDark', -8, 6, 292, 96, 18),
      box('whiteY', -8, 0, 292, 96, 18),
      box('toneY', -122, 0, 40, 64, 10),
      line('white', 5, 'M-122-16v12'),
      ...[-62, 8, 78].map(x => box('stoneLight', x, 0, 62, 70, 8) + socketHoles(x, 2)),
    ],
  },
  cable: {
    name: '电线',
    art: [
      ...[118, 104, 90, 76].map(radius => ring('tone', -8, -6, radius, 15)),
      tube('tone', 15, 'M110-6c0 60 0 90 10 110'),
      line('copper', 9, 'M120 104l8 28'),
      line('copperLight', 3, 'M120 104l8 28'),
      box('whiteX', -8, -98, 60, 68, 4),
      text('tone', -8, -98, 20, '2.5'),
      text('dark', -8, -78, 14, '100米'),
    ],
  },
  cableDrum: {
    name: '电缆盘',
    art: [
      tube('dark', 13, 'M-96 138L0 20 96 138M-110 138H110'),
      disc('toneDark', 0, -16, 124),
      disc('toneY', 0, -20, 122),
      ...[94, 80, 66].map(
        radius =>
          `<circle fill="none" stroke="@dark" stroke-width="11" cy="-20" r="${radius}"/><circle fill="none" stroke="@steelDark" stroke-width="2" cy="-20" r="${radius}"/>`,
      ),
      disc('whiteY', 0, -20, 54),
      move(0, -20, size(1.5, socketHoles(0, 0))),
    ],
  },
  plug: {
    name: '三脚插头',
    lean: 20,
    art: [
      tube('dark', 20, 'M0 80v66'),
      box('brassX', 0, -120, 14, 56, 3),
      both(box('brassX', -36, -106, 12, 50, 3)),
      path(
        'toneX',
        'M-66-84H66c8 0 12 6 12 14v44c0 54-44 62-54 114h-48C-34 36-78 28-78-26v-44c0-8 4-14 12-14z',
      ),
      line('toneDark', 4, 'M-58-62H58M-24 76h48M-22 88h44'),
      box('toneDark', 0, -10, 52, 34, 8),
    ],
  },
  breaker: {
    name: '空气开关',
    art: [-62, 62].map(x =>
      move(
        x,
        0,
        box('stoneDark', 0, 4, 118, 270, 6),
        box('whiteX', 0, 0, 118, 270, 6),
        box('whiteY', 0, 0, 118, 150),
        box('dark', 0, 8, 60, 84, 6),
        box('toneY', 0, -8, 46, 48, 5),
        text('white', 0, -1, 20, 'ON'),
        disc('steelY', 0, -108, 16),
        line('steelDark', 4, 'M-9-108H9'),
        disc('steelY', 0, 108, 16),
        line('steelDark', 4, 'M-9 108H9'),
        text('dark', 0, -52, 19, 'C32'),
      ),
    ),
  },
  batteries: {
    name: '干电池',
    art: [-92, -30, 32, 94].map((x, index) =>
      move(
        x,
        index % 2 ? 8 : 0,
        box('steelX', 0, -116, 20, 16, 3),
        box('toneX', 0, 8, 54, 232, 7),
        box('brassX', 0, -72, 54, 72, 7),
        text('white', 0, -56, 30, '+'),
        turn(-90, text('white', -50, 8, 24, 'AA 1.5V')),
      ),
    ),
  },
  torch: {
    name: '强光手电',
    lean: 38,
    art: [
      `<path fill="@yellowLight" opacity=".7" d="M-50-118L-68-146H68L50-118z"/>`,
      oval('yellowLight', 0, -114, 52, 12),
      path('toneX', 'M-54-112H54l-4 50-20 36h-60l-20-36z'),
      line('toneDark', 4, 'M-50-86H50M-50-72H50'),
      box('toneX', 0, 54, 58, 172, 8),
      line(
        'toneDark',
        3,
        'M-28 20L28 60M-28 40l56 40M-28 60l56 40M-28 80l56 40M28 20L-28 60M28 40l-56 40M28 60l-56 40M28 80l-56 40',
      ),
      box('red', 0, -4, 22, 24, 9),
      box('darkX', 0, 138, 62, 22, 8),
    ],
  },
  headlamp: {
    name: '头灯',
    art: [
      tube('tone', 28, 'M-64 20C-160-20-130-118 0-118S160-20 64 20'),
      line('white', 4, 'M-114-54C-90-100-40-112 0-112S90-100 114-54'),
      box('darkY', 0, 40, 150, 110, 30),
      disc('steelY', 0, 42, 48),
      disc('yellowLight', 0, 42, 38),
      disc('white', 0, 42, 16),
      box('red', 0, -20, 30, 10, 5),
    ],
  },
  fan: {
    name: '工业风扇',
    art: [
      tube('dark', 15, 'M-76 142L-40 78M76 142L40 78M-100 142H100'),
      ...[0, 120, 240].map(angle =>
        move(0, -24, turn(angle, path('toneY', 'M-12-14C-60-40-60-96-10-104 40-100 34-40 12-14z'))),
      ),
      ...[118, 92, 66, 40].map(
        radius =>
          `<circle fill="none" stroke="@steelDark" stroke-width="${radius === 118 ? 11 : 4}" cy="-24" r="${radius}"/>`,
      ),
      move(
        0,
        -24,
        ...Array.from({ length: 12 }, (_, step) => turn(step * 30, line('steelDark', 3, 'M0-24v-92'))),
      ),
      disc('toneY', 0, -24, 27),
      disc('toneLight', 0, -24, 12),
    ],
  },
  exhaustFan: {
    name: '换气扇',
    art: [
      box('whiteY', 0, 0, 276, 276, 16),
      disc('stoneDark', 0, 0, 122),
      disc('dark', 0, 0, 114),
      ...[0, 60, 120, 180, 240, 300].map(angle =>
        turn(angle, path('toneY', 'M-10-22C-52-46-58-92-22-108 6-110 32-100 44-84 18-76 12-46 12-22z')),
      ),
      disc('whiteY', 0, 0, 30),
      both(disc('steel', -122, -122, 6), disc('steel', -122, 122, 6)),
    ],
  },
  heater: {
    name: '取暖器',
    art: [
      both(box('dark', -92, 126, 60, 20, 8)),
      box('toneY', 0, -6, 270, 244, 26),
      box('dark', 0, -22, 228, 172, 14),
      ...[-66, -22, 22].map(
        y =>
          line('yellow', 15, `M-98 ${y}H98`) +
          line('red', 8, `M-98 ${y}H98`) +
          line('yellowLight', 3, `M-98 ${y}H98`),
      ),
      line('steel', 3, 'M-90-104V60M-60-104V60M-30-104V60M0-104V60M30-104V60M60-104V60M90-104V60'),
      both(disc('whiteY', -60, 90, 14), line('dark', 4, 'M-60 90v-10')),
    ],
  },
  multimeter: {
    name: '万用表',
    art: [
      tube('red', 9, 'M-18 120c-60 40-110 10-116-60'),
      tube('dark', 9, 'M18 120c60 40 110 10 116-60'),
      box('redX', -134, 4, 15, 110, 6),
      line('steelDark', 5, 'M-134-50v-40'),
      box('darkX', 134, 4, 15, 110, 6),
      line('steelDark', 5, 'M134-50v-40'),
      box('toneY', 0, -8, 172, 276, 22),
      box('darkY', 0, -8, 148, 250, 14),
      box('green', 0, -86, 122, 62, 6),
      text('dark', 0, -70, 44, '220.4'),
      disc('steelY', 0, 22, 42),
      disc('dark', 0, 22, 35),
      box('tone', 0, 10, 9, 44, 4),
      disc('red', -30, 92, 10),
      disc('white', 0, 92, 10),
      disc('yellow', 30, 92, 10),
    ],
  },
  solderingIron: {
    name: '电烙铁',
    lean: 40,
    art: [
      size(
        1.2,
        tube('dark', 12, 'M0 120c0 40 30 40 50 20'),
        path('copperX', 'M-6-112L0-150l6 38z'),
        box('steelX', 0, -66, 24, 98, 5),
        box('steelY', 0, -18, 38, 14, 4),
        path('toneX', 'M-17-10h34l8 30-6 30 4 66q-23 18-46 0l4-66-6-30z'),
        line('toneDark', 4, 'M-20 58h40M-20 72h40M-20 86h40M-20 100h40'),
      ),
    ],
  },
  doorbell: {
    name: '无线门铃',
    art: [
      box('stoneDark', -46, 6, 168, 210, 28),
      box('whiteY', -46, 0, 168, 210, 28),
      ...[-40, -20, 0, 20, 40].map(y =>
        line('stoneDark', 6, `M${-46 - 44 + Math.abs(y) / 3} ${y - 20}h${88 - Math.abs(y) / 1.5}`),
      ),
      path('toneY', hole(13, -46, 70)),
      box('toneY', 96, 20, 74, 148, 24),
      disc('white', 96, 20, 25),
      disc('tone', 96, 20, 13),
    ],
  },
}
