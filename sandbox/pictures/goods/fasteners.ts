/*
 * Draws loose hardware, mostly as small heaps of one repeated part. Parametric functions each
 * return the markup of a single piece, and the exported table places several of them at different
 * spots, angles and materials. A material is a base name to which the functions append Dark,
 * Light, X or Y to pick a shade, so a new material needs every variant its function asks for.
 * Within a heap, pieces listed later cover those listed earlier.
 */
import {
  box,
  hexagon,
  hole,
  line,
  move,
  oval,
  path,
  ring,
  size,
  tube,
  turn,
  type Kind,
  type Material,
} from './shapes'

/**
 * Strokes slanted ridges, 9 units apart, centred on x 0, each rising 6 from left to right. A
 * screw's call with top -40 and bottom 44 gives floor(84 / 9) = 9 ridges, starting on the left at
 * -34 and ending at 38, so none passes either limit. A span under 9, or a reversed one, yields an
 * empty path rather than an error.
 */
const thread = (material: Material, width: number, top: number, bottom: number) =>
  line(
    `${material}Dark`,
    3.5,
    Array.from(
      { length: Math.floor((bottom - top) / 9) },
      (_, step) => `M${-width / 2} ${top + 6 + step * 9}l${width}-6`,
    ).join(''),
  )

/**
 * The shaft tapers to a point at y 68, and its ridges are 24 wide against 22 so that they stick
 * out at both sides. The head follows because it must cover the shaft's top. Turning happens
 * inside the move, so x and y place the local zero point on the shaft, not the head or the tip.
 * Passing 'dark' asks for the paints dark, darkX and darkDark.
 */
const screw = (x: number, y: number, degrees: number, material: Material = 'steel') =>
  move(
    x,
    y,
    turn(
      degrees,
      path(`${material}X`, 'M-11-60h22l-1 96-10 32-10-32z'),
      thread(material, 24, -40, 44),
      path(`${material}X`, 'M-27-76h54l-16 18h-22z'),
      oval(material, 0, -76, 27, 9),
      line(`${material}Dark`, 4, 'M-9-76H9M0-80v8'),
    ),
  )

/**
 * The head spans y -97 to -89 and overlaps the shaft's start at -90 by one unit, which avoids a
 * visible seam. The tip is at 90. Steel is fixed here, unlike in the screw.
 */
const nail = (x: number, y: number, degrees: number) =>
  move(x, y, turn(degrees, path('steelX', 'M-5-90H5V70L0 90l-5-20z'), box('steelY', 0, -93, 32, 8, 3)))

/**
 * The shank runs from y -49 to 101, but ridges are asked for only between 10 and 100, giving ten
 * of them and leaving the upper part plain. The collar and head are painted afterwards to hide the
 * shank's square top end.
 */
const bolt = (x: number, y: number, degrees: number, material: Material = 'steel') =>
  move(
    x,
    y,
    turn(
      degrees,
      box(`${material}X`, 0, 26, 38, 150, 5),
      thread(material, 40, 10, 100),
      box(`${material}Y`, 0, -52, 78, 10, 4),
      path(`${material}X`, 'M-38-92h76v36h-76z'),
      path(`${material}Light`, 'M-38-92l8-8h60l8 8z'),
      line(`${material}Dark`, 2.5, 'M-18-92v36M18-92v36'),
    ),
  )

/**
 * Outline and opening share one path string so that the opening can be cut out; as separate
 * elements the second would be a filled disc. The dark copy sits 7 lower outside but only 4 lower
 * inside, which shows as thickness. With radius 62 the opening is 32.2 and the dark ring, 5 wide
 * at 34.1, covers its edge. Both circles have no centre of their own and rely on the surrounding
 * move.
 */
const nut = (x: number, y: number, radius: number, material: Material = 'steel') =>
  move(
    x,
    y,
    path(`${material}Dark`, hexagon(radius, 0, 7) + hole(radius * 0.52, 0, 4)),
    path(`${material}Y`, hexagon(radius) + hole(radius * 0.52)),
    `<circle fill="none" stroke="@${material}Light" stroke-width="3" r="${radius * 0.78}"/>`,
    `<circle fill="none" stroke="@${material}Dark" stroke-width="5" r="${radius * 0.55}"/>`,
  )

/**
 * Passes x and y straight into the circles instead of wrapping them in a move. Outer and inner
 * circle share a path, as in the nut, and the dark copy 5 units lower shows below the rim and
 * inside the opening's upper edge.
 */
const washer = (x: number, y: number, radius: number, material: Material = 'steel') =>
  path(`${material}Dark`, hole(radius, x, y + 5) + hole(radius * 0.46, x, y + 5)) +
  path(`${material}Y`, hole(radius, x, y) + hole(radius * 0.46, x, y))

/**
 * The collar overlaps the body by 2 units, and the slit and ribs come last because they would
 * vanish under the body.
 */
const wallPlug = (x: number, y: number, degrees: number) =>
  move(
    x,
    y,
    turn(
      degrees,
      path('toneX', 'M-17-66h34v112l-8 22H-9l-8-22z'),
      box('toneY', 0, -70, 46, 12, 4),
      line('toneDark', 4, 'M0-10v74M-17-40h34M-17-26h34M-17 10h34M-17 24h34'),
    ),
  )

/**
 * A flat link strokes one outline three times, at 17, 11 and 3, so the wide dark stroke must come
 * first. Its rectangle is placed by its corner, hence the offsets of half its 50 by 84 size. A
 * standing link is a single stroke centred on y.
 */
const chainLink = (x: number, y: number, standing: boolean) =>
  standing
    ? tube('tone', 15, `M${x} ${y - 26}v52`)
    : `<rect fill="none" stroke="@toneDark" stroke-width="17" x="${x - 25}" y="${y - 42}" width="50" height="84" rx="25"/><rect fill="none" stroke="@tone" stroke-width="11" x="${x - 25}" y="${y - 42}" width="50" height="84" rx="25"/><rect fill="none" stroke="@toneLight" stroke-width="3" x="${x - 25}" y="${y - 42}" width="50" height="84" rx="25"/>`

/**
 * The chain appends its standing links after the flat ones so that they cover the joints: flat
 * links at -114 and -38 overlap around -76, where a standing one sits. The spring draws its back
 * strokes first, and each must meet the front curves: the first runs from 42, -112 to -42, -98,
 * which is where the second curve begins. Ten curves therefore need nine back strokes. In the
 * cable ties, -1 % 2 gives -1, which still counts as true, so colours alternate correctly on the
 * negative side too.
 */
export const fasteners: Record<string, Kind> = {
  screws: {
    name: '自攻螺丝',
    art: [
      screw(-78, -24, -24, 'brass'),
      screw(4, 4, 8),
      screw(88, -18, 30, 'brass'),
      screw(-44, 72, -64),
      screw(64, 82, 72, 'brass'),
    ],
  },
  drywallScrews: {
    name: '黑色干壁钉',
    art: [
      screw(-84, -30, -18, 'dark'),
      screw(0, -16, 4, 'dark'),
      screw(84, -30, 24, 'dark'),
      screw(-40, 82, -76, 'dark'),
      screw(66, 84, 66, 'dark'),
    ],
  },
  nails: {
    name: '圆钉',
    art: [
      nail(-92, 4, -22),
      nail(-50, 10, -8),
      nail(-6, -4, 4),
      nail(40, 14, 14),
      nail(88, 0, 26),
      nail(0, 70, 80),
      nail(-20, 96, -84),
    ],
  },
  bolts: { name: '外六角螺栓', art: [bolt(-64, -6, -16), bolt(62, 14, 18)] },
  nuts: {
    name: '六角螺母',
    art: [nut(-66, -58, 62), nut(72, -40, 50, 'brass'), nut(-40, 78, 46), nut(70, 80, 56)],
  },
  washers: {
    name: '平垫圈',
    art: [washer(-62, -58, 70), washer(76, -60, 52, 'brass'), washer(-66, 86, 46), washer(46, 70, 62)],
  },
  anchors: {
    name: '膨胀螺栓',
    art: [-66, 66].map(x =>
      move(
        x,
        0,
        turn(
          x / 6,
          box('steelX', 0, -20, 26, 210, 3),
          thread('steel', 28, -124, -40),
          box('brassX', 0, 44, 42, 124, 4),
          line('steelDark', 5, 'M0 40v62M-12 50v52M12 50v52'),
          path('steelX', 'M-14 106h28l8 34h-44z'),
          box('steelY', 0, -34, 64, 8, 3),
          path('steelX', 'M-28-72h56v34h-56z'),
          line('steelDark', 2.5, 'M-12-72v34M12-72v34'),
        ),
      ),
    ),
  },
  wallPlugs: {
    name: '塑料膨胀管',
    art: [
      wallPlug(-88, -36, -20),
      wallPlug(-4, -46, 6),
      wallPlug(84, -30, 24),
      wallPlug(-44, 78, -78),
      wallPlug(78, 84, 74),
    ],
  },
  cableTies: {
    name: '尼龙扎带',
    lean: 14,
    art: [-2, -1, 0, 1, 2].map(index =>
      turn(
        index * 9,
        box(index % 2 ? 'dark' : 'toneX', index * 14, 12, 13, 268, 4),
        box(index % 2 ? 'darkY' : 'toneY', index * 14, -126, 27, 28, 5),
        box('whiteLight', index * 14, -126, 13, 7, 1),
      ),
    ),
  },
  spring: {
    name: '压缩弹簧',
    lean: 28,
    art: [
      line(
        'steelDark',
        13,
        Array.from({ length: 9 }, (_, step) => `M42 ${-112 + step * 28}L-42 ${-126 + step * 28 + 28}`).join(
          '',
        ),
      ),
      tube(
        'steel',
        16,
        Array.from(
          { length: 10 },
          (_, step) =>
            `M-42 ${-126 + step * 28}C-30 ${-104 + step * 28} 30 ${-104 + step * 28} 42 ${-112 + step * 28}`,
        ).join(''),
      ),
    ],
  },
  chain: {
    name: '链条',
    lean: 38,
    art: [-114, -38, 38, 114]
      .map(y => chainLink(0, y, false))
      .concat([-76, 0, 76].map(y => chainLink(0, y, true))),
  },
  rope: {
    name: '尼龙绳',
    art: [
      ...[-46, -23, 0, 23, 46].map(
        y =>
          `<ellipse fill="none" stroke="@toneDark" stroke-width="24" cy="${y}" rx="112" ry="58"/><ellipse fill="none" stroke="@tone" stroke-width="18" cy="${y}" rx="112" ry="58"/><ellipse fill="none" stroke="@toneLight" stroke-width="12" stroke-dasharray="7 11" cy="${y}" rx="112" ry="58"/>`,
      ),
      tube('tone', 22, 'M96 64c30 20 40 40 34 66'),
      `<path fill="none" stroke="@toneLight" stroke-width="11" stroke-dasharray="7 11" d="M96 64c30 20 40 40 34 66"/>`,
    ],
  },
  wire: {
    name: '镀锌铁丝',
    art: [
      ...[124, 116, 108, 100, 92, 84, 76].map(radius => ring('steel', 0, 0, radius, 8)),
      ...[0, 120, 240].map(angle => turn(angle, box('toneY', 0, -100, 22, 66, 6))),
    ],
  },
  turnbuckle: {
    name: '花篮螺丝',
    lean: 40,
    art: [
      size(
        1.14,
        tube('steel', 13, 'M0-62v-34'),
        tube('steel', 13, 'M0 62v34'),
        thread('steel', 14, -100, -62),
        thread('steel', 14, 60, 98),
        ring('steel', 0, -122, 22, 13),
        tube('steel', 13, 'M0 96c30 4 34 50 0 50-14 0-22-8-24-18'),
        box('toneX', -22, 0, 14, 140, 6),
        box('toneX', 22, 0, 14, 140, 6),
        box('toneY', 0, -66, 58, 26, 8),
        box('toneY', 0, 66, 58, 26, 8),
      ),
    ],
  },
}
