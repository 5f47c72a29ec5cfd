/*
 * Draws garden and cleaning tools, along with a few wheeled and carried items, as layered SVG
 * fragments in one table. Upright tools are drawn vertically, with the working end up or down, and
 * most get their slant from the lean value rather than from their coordinates. This keeps the
 * numbers easy to edit, since handle and head share the axis near x 0. Repeated teeth, strands,
 * tyre blocks and wheels are computed from lists of positions or angles, and pieces that pass
 * behind a body are listed before it.
 */
import { both, box, disc, line, move, oval, path, ring, size, text, tube, turn, type Kind } from './shapes'

/**
 * Takes only the upper end, because the lower end is fixed at y 148. The box is placed by its
 * centre, so the two ends have to be converted: a top of -90 gives centre 29 and height 238, and
 * -130 gives centre 9 and height 278. The top must stay below 148 in value, or the height becomes
 * zero or negative and nothing sensible can be drawn. The rake and the hoe list it first so that
 * their heads cover its upper end. The shovel, axe and pickaxe draw their own handles and are
 * unaffected by changes here.
 */
const longHandle = (top: number) => box('woodX', 0, (top + 148) / 2, 17, 148 - top, 7)

/**
 * The rake's teeth write x directly before -116, where the minus sign also separates the two
 * numbers; a positive y there would need a space or the digits would merge. Mop strands spread as
 * they fall: for x 66 the strand starts at 26.4 and ends at 75.9, 122.8, while the middle one
 * drops straight to 136. Their upper ends at y 50 are hidden by the clamp painted last. The tyre's
 * 24 blocks at 15 degrees close the full circle, so the count and the step must change together.
 * The bucket has one handle curve before the body and one after it.
 */
export const garden: Record<string, Kind> = {
  shovel: {
    name: '铁锹',
    lean: 34,
    art: [
      box('woodX', 0, 38, 18, 170, 4),
      tube('tone', 14, 'M-34 138v-10q0-16 16-16h36q16 0 16 16v10z'),
      box('steelX', 0, -32, 28, 44, 6),
      path(
        'steelX',
        'M-52-40h104v60h0v-60c6 10 4-50-4-72C38-138 16-148 0-152c-16 4-38 14-48 40-8 22-10 82-4 72z',
      ),
      line('steelDark', 5, 'M0-44v-64'),
      line('steelLight', 4, 'M-34-60c-4-30 4-52 16-64'),
    ],
  },
  rake: {
    name: '钉耙',
    lean: 30,
    art: [
      longHandle(-90),
      path('toneX', 'M-14-112h28v44h-28z'),
      box('toneY', 0, -116, 216, 20, 5),
      ...[-98, -70, -42, -14, 14, 42, 70, 98].map(x => path('steelX', `M${x - 6}-116h12l-3 46h-6z`)),
    ],
  },
  hoe: {
    name: '锄头',
    lean: 30,
    art: [
      longHandle(-130),
      path('steelY', 'M-20-146H20v30h-40z'),
      path('steelY', 'M-24-140c-50 0-80 20-96 74l64 18c6-30 16-52 34-60z'),
      path('steelLight', 'M-120-66l64 18-3 12-64-18z'),
      box('toneX', 0, 92, 21, 80, 8),
    ],
  },
  axe: {
    name: '斧头',
    lean: 28,
    art: [
      move(
        18,
        26,
        path('woodX', 'M-13-138h26c2 80-4 160 6 220 6 28-4 44-18 44S-18 110-15 82c6-70 0-140 2-220z'),
        box('toneX', 1, 88, 34, 72, 12),
        path('steelY', 'M34-138H-24c-36 0-62-8-92-22-14 38-14 90 0 128 28-16 54-30 92-30h58z'),
        path('steelLight', 'M-116-160c-14 38-14 90 0 128l13-7c-10-36-10-78 0-114z'),
        path('toneY', 'M-24-138h58v76h-58z'),
      ),
    ],
  },
  pickaxe: {
    name: '十字镐',
    lean: 26,
    art: [
      size(
        0.94,
        box('woodX', 0, 12, 24, 274, 9),
        path(
          'steelY',
          'M-26-122h52c50 0 90 18 128 66-44-24-78-32-128-32h-52c-44 0-80 8-112 44l-18-14c30-44 76-64 130-64z',
        ),
        box('toneY', 0, -104, 46, 50, 7),
      ),
    ],
  },
  bucket: {
    name: '塑料水桶',
    art: [
      tube('steel', 8, 'M-118-70C-150 30 150 30 118-70'),
      path('toneX', 'M-122-76h244L92 118c-4 26-180 26-184 0z'),
      oval('toneDark', 0, -76, 124, 32),
      oval('toneLight', 0, -80, 124, 30),
      oval('toneDark', 0, -76, 110, 23),
      path('toneLight', 'M-92-34h12l18 140h-12z'),
      tube('steel', 8, 'M-118-72C-110 40 110 40 118-72'),
      box('white', 0, 12, 62, 18, 8),
    ],
  },
  broom: {
    name: '扫把',
    lean: 20,
    art: [
      box('toneX', 0, -52, 15, 196, 6),
      path('darkX', 'M-24 34h48l14 26h-76z'),
      path('toneX', 'M-40 56h80l34 90q-74 18-148 0z'),
      line('toneDark', 4, 'M-30 66l-20 78M-16 66l-10 82M0 66v84M16 66l10 82M30 66l20 78'),
    ],
  },
  mop: {
    name: '拖把',
    lean: 20,
    art: [
      box('steelX', 0, -52, 14, 196, 6),
      box('toneX', 0, -122, 19, 60, 8),
      ...[-66, -44, -22, 0, 22, 44, 66].map((x, index) =>
        tube(
          index % 2 ? 'tone' : 'white',
          21,
          `M${x * 0.4} 50C${x * 0.7} 80 ${x} 90 ${x * 1.15} ${136 - Math.abs(x) / 5}`,
        ),
      ),
      path('toneX', 'M-40 30h80l6 30h-92z'),
    ],
  },
  dustpan: {
    name: '簸箕',
    art: [
      box('toneX', 0, -78, 28, 124, 12),
      path('toneX', 'M-92-30H92l40 148H-132z'),
      path('toneDark', 'M-78-14H78l30 108H-108z'),
      path('toneY', 'M-70-4H70l26 90H-96z'),
      path('toneLight', 'M-134 108H134v14H-134z'),
      line('toneDark', 4, 'M-40 12l-10 60M0 12v60M40 12l10 60'),
    ],
  },
  shears: {
    name: '园艺剪',
    lean: 30,
    art: [
      both(tube('tone', 26, 'M-10 0C-46 40-46 90-30 142')),
      tube('steel', 7, 'M-16 40h32'),
      path('steelX', 'M-22 10C-40-50-30-110 14-148c10 50 12 110 4 158z'),
      path('steelY', 'M22 12c14-40 14-80-2-116-24 20-46 62-40 104z'),
      disc('dark', 0, -4, 15),
      disc('steelY', 0, -4, 9),
    ],
  },
  hedgeShears: {
    name: '绿篱剪',
    lean: 24,
    art: [
      both(path('steelX', 'M-2 14C-30-40-44-100-30-150c26 30 40 90 42 160z')),
      both(tube('steel', 12, 'M-8 16l-34 50'), turn(22, box('toneX', -12, 108, 26, 96, 11))),
      disc('dark', 0, 6, 13),
    ],
  },
  wateringCan: {
    name: '洒水壶',
    art: [
      tube('tone', 20, 'M56-70c80-20 110 60 62 128'),
      path('toneY', 'M-56 60L-126-62l16-12 74 90z'),
      turn(-34, oval('toneDark', -24, -124, 34, 12)),
      path('toneX', 'M-58-56H70l16 180q-80 18-160 0z'),
      path('toneDark', 'M-62-66H74v16H-62z'),
      path('toneLight', 'M-40-30h12l-6 136h-12z'),
      tube('tone', 14, 'M-44-64C-30-120 40-120 56-64'),
    ],
  },
  sprayer: {
    name: '背负式喷雾器',
    art: [
      tube('dark', 10, 'M74 104c70 10 60-70 54-110'),
      line('steelDark', 8, 'M128-6l6-120'),
      path('brassY', 'M122-140h24v18h-24z'),
      box('dark', 129, 8, 18, 46, 6),
      path('toneX', 'M-96-76q0-22 22-22H58q22 0 22 22V104q0 22-22 22H-74q-22 0-22-22z'),
      box('darkY', -8, -108, 96, 26, 8),
      path('toneLight', 'M-76-60h12V90h-12z'),
      line('toneDark', 5, 'M-40-20H56M-40 10H56M-40 40H56M-40 70H56'),
      tube('steel', 11, 'M-96 108h-34V-20'),
      box('darkX', -130, -24, 18, 54, 7),
      text('white', 8, -36, 30, '16L'),
    ],
  },
  mower: {
    name: '割草机',
    art: [
      tube('dark', 13, 'M40 40L124-130h24'),
      path('toneY', 'M-140 86c0-50 36-70 80-70H60c40 0 60 30 60 70z'),
      box('darkY', -24, 0, 116, 62, 12),
      box('steelY', -24, -36, 70, 24, 8),
      line('steel', 5, 'M-66-14h84M-66 0h84M-66 14h84'),
      ...[-98, 84].map(x => disc('darkY', x, 96, 40) + disc('toneY', x, 96, 22) + disc('steel', x, 96, 7)),
    ],
  },
  trolley: {
    name: '平板手推车',
    art: [
      tube('steel', 15, 'M98 80V-116q0-16-16-16H76q-14 0-14 14V74'),
      path('toneY', 'M-140 60H112l24 22v18H-150V82z'),
      box('darkY', -7, 96, 290, 14, 5),
      ...[-108, 92].map(x => disc('darkY', x, 122, 24) + disc('steelY', x, 122, 11)),
      box('woodY', -44, 20, 130, 78, 4),
      box('woodDark', -44, 20, 20, 78),
      box('woodY', -64, -50, 84, 60, 4),
      box('woodDark', -64, -50, 16, 60),
    ],
  },
  wheel: {
    name: '实心轮胎',
    art: [
      disc('darkX', 0, 0, 146),
      ...Array.from({ length: 24 }, (_, step) => turn(step * 15, box('dark', 0, -138, 16, 18, 3))),
      ring('dark', 0, 0, 112, 14),
      disc('toneY', 0, 0, 88),
      ...[0, 72, 144, 216, 288].map(angle => turn(angle, oval('toneDark', 0, -56, 19, 15))),
      disc('steelY', 0, 0, 28),
      disc('dark', 0, 0, 13),
    ],
  },
  gasCan: {
    name: '汽油桶',
    art: [
      path('toneX', 'M-108-62L-72-100H70q22 0 22 22V124q0 18-18 18H-90q-18 0-18-18z'),
      path('toneDark', 'M-28-84H58v20h-86z'),
      line('toneDark', 9, 'M-84-20L66 112M66-20L-84 112'),
      line('toneLight', 3, 'M-84-24L66 108M66-24L-84 108'),
      move(-96, -92, turn(-45, box('dark', 0, -10, 44, 26, 5), box('yellowX', 0, -36, 20, 40, 5))),
    ],
  },
}
