/*
 * Draws power tools and their accessories as SVG strings, and builds recurring parts such as
 * vents, wheels and drill bits with small local functions. Those return strings like the imported
 * helpers, so their results can stand in art beside them. Toothed and segmented parts are computed
 * from angles, either as points of one outline or by turning the same box about 0, 0. Order within
 * art decides what hides what, and the openings in blades and discs rely on the evenodd fill rule
 * that thing sets on the surrounding group.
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
 * Here x and y are the left end of the top row, not the centre as in box. The rows become one path
 * with a separate move for each, so a single line call draws them all. Rows are 11 apart and the
 * strokes 5 wide, which leaves 6 of the housing visible between them. In drill, grille(70, -84,
 * 26, 4) draws from x 70 to 96 at y -84, -73, -62 and -51. With rows at 0 the path data is empty
 * and nothing is drawn.
 */
const grille = (x: number, y: number, width: number, rows: number) =>
  line('dark', 5, Array.from({ length: rows }, (_, row) => `M${x} ${y + row * 11}h${width}`).join(''))

/**
 * Draws one bit upright, with its tip at top and its shoulders one width lower, then shifts it to
 * x. The flutes start two widths below the tip and follow every 1.1 widths. Their number is
 * rounded down so that the last one starts above y 40, clear of the shank that begins at 56 and
 * covers the end of the body at 60. For top -60 and width 16 that is 84 / 17.6, so 4 flutes,
 * starting at y -28 and ending with 24.8. A bit too short for a flute gets an empty list and stays
 * plain.
 */
const twistBit = (x: number, top: number, width: number) =>
  move(
    x,
    0,
    path('steelX', `M${-width / 2} 60V${top + width}L0 ${top}L${width / 2} ${top + width}V60z`),
    line(
      'steelDark',
      width / 4,
      Array.from(
        { length: Math.floor((40 - top - width) / (width * 1.1)) },
        (_, turnNumber) => `M${-width / 2} ${top + width * (2 + turnNumber * 1.1)}l${width} ${-width * 0.8}`,
      ).join(''),
    ),
    box('brassX', 0, 95, width, 78, 2),
  )

/**
 * The discs share one centre and go from large to small, since a later one covers what lies
 * beneath. Radius 34 gives 34, 17 and 5.44. Where the call stands in art matters: compressor draws
 * its wheel first, so the tank, whose lower edge is at 48 + 46 = 94, hides the wheel's top from y
 * 70 down to there, while washer draws its wheels after the body and shows them whole.
 */
const wheel = (x: number, y: number, radius: number) =>
  disc('darkY', x, y, radius) + disc('steelY', x, y, radius * 0.5) + disc('dark', x, y, radius * 0.16)

/**
 * In circularSaw, 48 points alternate between radius 82 and 92 around -24, 38 and make 24 teeth:
 * step 0 gives 58 38, and step 1, at 7.5 degrees, gives 67 50. An odd number of points would put
 * two inner ones side by side where the outline closes. In diamondBlade, 16 segments stand 22.5
 * degrees apart and the slots are offset by 11.25 to fall between them; the disc of radius 128
 * follows the segments to cover their inner ends. In welder, the cables stay outside both because
 * their colours differ, and they must start at its sockets at -62 and 62.
 */
export const powerTools: Record<string, Kind> = {
  drill: {
    name: '充电手电钻',
    art: [
      box('steelY', -134, -66, 34, 9, 2),
      path('darkY', 'M-122-82l34-12v56l-34-12z'),
      path('steelY', 'M-90-96h20v60h-20z'),
      path('toneY', 'M-72-108H62c30 0 44 18 44 44S92-20 62-20H-72z'),
      path('darkY', 'M60-108c34 0 50 18 50 44S94-20 60-20z'),
      path('toneX', 'M2-24h72l18 114H30z'),
      path('darkX', 'M48-24h28l18 114H62z'),
      path('red', 'M-8-22H8l8 40c-14 0-20-16-24-40z'),
      box('darkY', 58, 112, 128, 50, 10),
      box('toneY', 58, 94, 128, 16, 4),
      text('white', 58, 128, 22, '21V'),
      line('toneLight', 5, 'M-56-92H40'),
      grille(70, -84, 26, 4),
    ],
  },
  rotaryHammer: {
    name: '电锤',
    art: [
      box('steelY', -112, -44, 76, 12, 3),
      path('darkY', 'M-92-62l36-8v52l-36-8z'),
      path('toneY', 'M-58-78H70l22 16v72H-58z'),
      tube('dark', 26, 'M-40 4v86'),
      path('toneY', 'M66-62h42c22 0 34 12 34 34V70c0 22-12 34-34 34H66V72h26q14 0 14-14V-8q0-14-14-14H66z'),
      path('darkX', 'M124-50c12 2 18 12 18 24V70c0 14-6 26-18 30z'),
      box('toneDark', 20, 24, 96, 40, 10),
      path('toneY', 'M10 8h70v90H40z'),
      box('red', 100, 2, 12, 36, 4),
      line('toneLight', 5, 'M-46-64H62'),
      grille(-44, -46, 40, 4),
      text('white', 36, -24, 20, '26mm'),
    ],
  },
  grinder: {
    name: '角磨机',
    lean: -14,
    art: [
      oval('darkY', -106, 46, 62, 14),
      path('steelY', 'M-168 36a62 46 0 0 1 124 0z'),
      path('steelY', 'M-140-42h66l16 16v50h-82z'),
      box('darkX', -104, 32, 22, 26, 3),
      path('toneY', 'M-62-40H30l18 8v48l-18 8H-62z'),
      path('darkY', 'M44-32h78c22 0 34 8 34 24s-12 24-34 24H44z'),
      grille(-44, -24, 46, 4),
      box('red', 62, -34, 34, 10, 4),
      tube('dark', 26, 'M-110-50v-62'),
      disc('steelY', -110, -46, 12),
    ],
  },
  circularSaw: {
    name: '电圆锯',
    art: [
      path(
        'steelX',
        `M${Array.from({ length: 48 }, (_, step) => {
          const angle = (step / 24) * Math.PI
          const radius = step % 2 ? 92 : 82
          return `${Math.round(-24 + radius * Math.cos(angle))} ${Math.round(38 + radius * Math.sin(angle))}`
        }).join('L')}z`,
      ),
      path('toneY', 'M-128 46a104 104 0 0 1 208 0z'),
      path('darkY', 'M-146 46H146v16H-146z'),
      path('toneY', 'M-20-72c50-40 124-34 146 6 14 28 4 62-14 80H76l14-34c8-22-6-36-30-34-24 0-44 10-60 22z'),
      path('darkY', 'M52-92c40-4 68 8 76 30 10 24 2 52-14 72h-18c20-24 24-46 14-62-12-16-32-20-58-18z'),
      disc('darkY', -24, 26, 36),
      disc('steelY', -24, 26, 18),
      grille(-84, 0, 22, 3),
    ],
  },
  chainsaw: {
    name: '油锯',
    lean: -10,
    art: [
      path('steelY', 'M-168-8c0-16 8-24 22-24H20v48h-166c-14 0-22-8-22-24z'),
      `<path fill="none" stroke="@darkDark" stroke-width="8" stroke-dasharray="9 4" d="M20-32h-166c-30 0-30 48 0 48H20"/>`,
      tube('dark', 17, 'M-6 10v-76q0-26 26-28h50'),
      path('toneY', 'M-8-48h94l26 26v72H-8z'),
      path('darkY', 'M82-34h40c26 2 34 18 34 40s-10 44-34 46H82V30h26c18 0 20-40 0-40H82z'),
      disc('whiteY', 36, 4, 30),
      line('toneDark', 4, 'M22-8h28M18 2h36M18 12h36'),
      box('red', 96, -20, 22, 10, 4),
    ],
  },
  heatGun: {
    name: '热风枪',
    art: [
      path('steelY', 'M-146-82h58v48h-58z'),
      path('darkY', 'M-92-92l24-8v84l-24-8z'),
      path('toneY', 'M-70-104H56c36 0 54 20 54 46S92-12 56-12H-70z'),
      path('toneX', 'M10-18h62l20 136q-34 22-64 4z'),
      tube('dark', 11, 'M62 126q4 26 34 24h44'),
      box('red', 12, 8, 14, 40, 5),
      grille(68, -84, 26, 5),
      line('toneLight', 5, 'M-54-88H40'),
    ],
  },
  blower: {
    name: '鼓风机',
    art: [
      path('darkY', 'M-150-12l96-24V40l-96-18z'),
      path('toneY', 'M-62-40C-40-96 20-116 66-96c50 22 70 74 50 122-18 44-70 62-112 46-30-12-50-30-66-34z'),
      disc('toneDark', 42, -8, 58),
      disc('darkY', 42, -8, 50),
      line('steel', 5, 'M42-58V42M-8-8H92M7-43l70 70M77-43L7 27'),
      disc('toneY', 42, -8, 16),
      tube('dark', 24, 'M-28-84C0-140 90-142 120-86'),
    ],
  },
  welder: {
    name: '电焊机',
    art: [
      tube('dark', 16, 'M-62-84v-16q0-16 16-16h92q16 0 16 16v16'),
      box('toneY', 0, 4, 250, 178, 14),
      box('darkY', 0, 4, 214, 150, 8),
      box('green', -44, -34, 92, 40, 5),
      text('white', -44, -23, 30, '200A'),
      disc('steelY', 60, -28, 26),
      line('dark', 5, 'M60-28l12-18'),
      both(disc('steelY', -62, 38, 18), disc('dark', -62, 38, 9)),
      text('white', -28, 48, 30, '+'),
      text('white', 28, 48, 30, '−'),
      tube('red', 11, 'M-62 40C-66 100-100 126-140 130'),
      tube('dark', 11, 'M62 40C66 100 100 126 140 130'),
    ],
  },
  compressor: {
    name: '空压机',
    art: [
      wheel(78, 104, 34),
      line('dark', 14, 'M-82 70v62'),
      box('toneY', 0, 48, 286, 92, 46),
      line('toneLight', 6, 'M-100 22H92'),
      box('darkY', 50, -30, 112, 66, 8),
      grille(4, -48, 48, 5),
      box('steelY', -56, -36, 70, 76, 6),
      line('steelDark', 4, 'M-90-60h68M-90-48h68M-90-36h68M-90-24h68M-90-12h68'),
      tube('copper', 8, 'M-56-72v-22h74'),
      tube('dark', 14, 'M104 6h30q14 0 14-14v-66'),
      disc('whiteY', -100, 26, 19),
      line('red', 3, 'M-100 26l8-11'),
    ],
  },
  generator: {
    name: '汽油发电机',
    art: [
      box('darkY', 22, 40, 220, 110, 10),
      path('toneY', 'M-96-92H96c14 0 22 10 22 22v48h-236v-48c0-12 8-22 22-22z'),
      box('dark', 40, -100, 44, 16, 6),
      text('white', -20, -44, 34, '3KW'),
      box('whiteY', -68, 40, 96, 92, 6),
      disc('dark', -88, 22, 13),
      disc('dark', -52, 22, 13),
      box('red', -88, 62, 18, 26, 4),
      box('green', -50, 60, 34, 18, 3),
      disc('steelY', 62, 40, 42),
      line('steelDark', 5, 'M62 4v72M26 40h72M37 15l50 50M87 15L37 65'),
      disc('toneY', 62, 40, 14),
      tube('dark', 14, 'M-136 112V-96q0-22 22-22h228q22 0 22 22v208z'),
      both(box('dark', -100, 128, 40, 16, 5)),
    ],
  },
  drillBits: {
    name: '麻花钻头',
    lean: 14,
    art: [twistBit(-96, -60, 16), twistBit(-54, -90, 22), twistBit(0, -120, 28), twistBit(64, -148, 36)],
  },
  hammerBit: {
    name: '电锤钻头',
    lean: 42,
    art: [
      size(
        1.22,
        path('steelX', 'M-12 40V-118h24V40z'),
        line('steelDark', 7, 'M-12 30l24-26M-12 0l24-26M-12-30l24-26M-12-60l24-26M-12-90l24-26'),
        path('darkX', 'M-19-118l6-18L0-150l13 14 6 18-6 12h-26z'),
        box('toneX', 0, 50, 28, 24, 4),
        box('steelX', 0, 106, 20, 88, 3),
        box('steelDark', 0, 120, 6, 40, 3),
      ),
    ],
  },
  cutDisc: {
    name: '切割片',
    art: [
      path('darkY', hole(144) + hole(16)),
      `<circle fill="none" stroke="@stoneDark" stroke-width="34" stroke-dasharray="2 5" opacity=".35" r="118"/>`,
      path('toneY', hole(92) + hole(22)),
      ring('steel', 0, 0, 19, 7),
      text('white', 0, -46, 32, '125×1.2'),
      text('white', 0, 70, 20, '金属 · 不锈钢'),
    ],
  },
  diamondBlade: {
    name: '金刚石锯片',
    art: [
      ...Array.from({ length: 16 }, (_, step) => turn(step * 22.5, box('brassY', 0, -134, 46, 22, 2))),
      path('steelY', hole(128) + hole(17)),
      ...Array.from({ length: 16 }, (_, step) => turn(step * 22.5 + 11.25, box('dark', 0, -126, 5, 40, 2))),
      path('toneY', hole(64) + hole(17)),
      text('white', 0, -32, 20, '大理石'),
    ],
  },
  sandpaper: {
    name: '砂纸',
    art: [
      turn(-12, box('toneY', 0, 0, 190, 236, 3), box('toneLight', 0, 0, 170, 216, 2)),
      turn(
        5,
        box('stoneY', 10, 6, 190, 236, 3),
        `<path fill="none" stroke="@dark" stroke-width="218" stroke-linecap="butt" stroke-dasharray="1.5 3" opacity=".16" d="M-80 6H100"/>`,
        path('whiteY', 'M105 124c-30-6-52-28-56-58 18 10 40 12 56 4z'),
      ),
      text('white', 6, 14, 46, '240#'),
    ],
  },
  sprayGun: {
    name: '喷漆枪',
    art: [
      path('toneY', 'M-34-146H54l-16 84h-56z'),
      box('darkY', 10, -144, 96, 16, 6),
      path('steelY', 'M-92-58H66l26 20v34H-92z'),
      path('brassY', 'M-118-50h30v38h-30z'),
      path('steelX', 'M24-8h56l30 130c2 16-36 22-44 6z'),
      tube('steel', 12, 'M0-4c6 40 14 66 32 88'),
      box('brassX', 92, 138, 24, 22, 4),
      disc('brassY', 104, -22, 13),
    ],
  },
  washer: {
    name: '高压清洗机',
    art: [
      tube('dark', 14, 'M-26-60v-70q0-14 14-14H52q14 0 14 14v70'),
      path('toneY', 'M-72-70H112l18 40V92H-88V-30z'),
      path('darkY', 'M-88 40h218v58H-88z'),
      wheel(-50, 106, 34),
      wheel(94, 106, 34),
      disc('whiteY', 22, -18, 27),
      line('red', 5, 'M22-18l13-13'),
      tube('dark', 11, 'M-88 62c-50 10-64-30-46-66'),
      path('toneY', 'M-144-6l18-8 10 44-18 4z'),
      line('steelDark', 8, 'M-136-8l-12-104'),
      text('white', 20, 76, 26, '1800W'),
    ],
  },
}
