import { both, box, disc, hexagon, hole, line, move, oval, path, ring, text, tube, type Kind } from './shapes'

/**
 * Several entries depend on matching numbers. In drain each slot is a chord of a circle of radius
 * 76: at y 56 it is 2 * sqrt(5776 - 3136), rounded to 103, at y 28 it is 141 and at 0 it is 152.
 * In ppr the outer pipes are 260 long and the middle one 290, so the ovals at -130 and -145 sit on
 * their top ends. In flexHose the dashed path repeats the tube's path data, so the two must change
 * together, along with the end fittings drawn over them. In hoseClamp, y - radius puts the screw
 * on top of the ring.
 */
export const plumbing: Record<string, Kind> = {
  tap: {
    name: '水龙头',
    art: [
      tube('steel', 44, 'M-36 20V-48c0-62 118-62 118 0v30'),
      box('steelY', 82, -16, 56, 22, 6),
      box('steelX', -36, 44, 84, 96, 12),
      box('steelY', -36, 98, 128, 22, 8),
      path('toneY', 'M-138-22h78q10 0 10 14t-10 14h-78c-18 0-18-28 0-28z'),
      disc('steelY', -56, -8, 20),
      path('glassY', 'M82 24c12 18 18 28 18 38a18 18 0 0 1-36 0c0-10 6-20 18-38z'),
    ],
  },
  bibcock: {
    name: '快开水嘴',
    art: [
      box('brassX', -126, 22, 34, 62, 4),
      line('brassDark', 3, 'M-138-6v56M-130-6v56M-122-6v56'),
      path('brassY', 'M-110-4H60c44 0 66 26 66 62v52H68V66c0-12-6-16-18-16h-160z'),
      box('brassY', 97, 112, 70, 18, 5),
      path('brassY', 'M-60-14h72v36h-72z'),
      box('steelX', -24, -38, 26, 60, 4),
      path('toneY', 'M-118-92H70c18 0 18 32 0 32H-40l-14 10h-20l-10-10h-34c-16 0-16-32 0-32z'),
    ],
  },
  pipes: {
    name: 'PVC水管',
    art: [
      [-92, 62],
      [0, 62],
      [92, 62],
      [-46, -18],
      [46, -18],
      [0, -98],
    ].map(([x, y]) =>
      move(
        x!,
        y!,
        disc('toneY', 0, 0, 47),
        disc('toneDark', 0, 0, 35),
        disc('dark', 2, 3, 32),
        `<circle fill="none" stroke="@toneLight" stroke-width="3" r="42"/>`,
      ),
    ),
  },
  ppr: {
    name: 'PPR热水管',
    lean: 40,
    art: [-58, 0, 58].map((x, index) =>
      move(
        x,
        0,
        box('whiteX', 0, 0, 46, 290 - Math.abs(index - 1) * 30, 4),
        line(
          index === 1 ? 'red' : 'tone',
          5,
          `M-6 ${-140 + Math.abs(index - 1) * 15}V${130 - Math.abs(index - 1) * 15}`,
        ),
        oval('stone', 0, -145 + Math.abs(index - 1) * 15, 23, 9),
        oval('dark', 0, -145 + Math.abs(index - 1) * 15, 14, 5),
      ),
    ),
  },
  elbow: {
    name: '弯头',
    art: [
      tube('tone', 92, 'M-50 84V16q0-62 62-62h72'),
      box('toneX', -50, 104, 120, 62, 8),
      box('toneY', 104, -46, 62, 120, 8),
    ],
  },
  tee: {
    name: '三通',
    art: [
      box('toneX', 0, 60, 84, 120, 4),
      box('toneY', 0, -30, 230, 84, 4),
      both(box('toneY', -116, -30, 52, 110, 8)),
      box('toneX', 0, 112, 110, 50, 8),
      line('toneDark', 3, 'M-92-82v104M92-82v104M-52 90H52'),
    ],
  },
  valve: {
    name: '球阀',
    art: [
      box('brassY', 0, 46, 250, 56, 4),
      both(path('brassY', 'M-142 4h58v84h-58z'), line('brassDark', 2.5, 'M-142 26h58M-142 66h58')),
      disc('brassY', 0, 46, 58),
      box('brassX', 0, -18, 42, 42, 5),
      path('toneY', 'M-24-62H20c44 0 60-24 104-24 26 0 26 34 0 34-42 0-56 22-96 22H-24z'),
      path('steelY', hexagon(17, 0, -46)),
      text('brassDark', 0, 56, 26, 'DN20'),
    ],
  },
  gateValve: {
    name: '闸阀',
    art: [
      both(
        box('toneX', -118, 66, 26, 136, 4),
        disc('steelDark', -118, 16, 5),
        disc('steelDark', -118, 116, 5),
      ),
      box('toneY', 0, 66, 220, 82, 4),
      path('toneX', 'M-54 110V-6h108V110q-54 40-108 0z'),
      box('toneX', 0, -10, 128, 20, 4),
      box('steelX', 0, -62, 18, 90, 3),
      path('toneX', 'M-30-18l12-40h36l12 40z'),
      box('redY', 0, -116, 180, 26, 13),
      box('redDark', 0, -104, 44, 18, 4),
      text('white', 0, 66, 30, 'DN50'),
    ],
  },
  hose: {
    name: '花园软管',
    art: [
      ...[110, 90, 70].map(radius => ring('tone', 0, 0, radius, 22)),
      tube('tone', 22, 'M110 0c0 70-20 110 30 128'),
      box('darkX', 0, -90, 22, 74, 5),
    ],
  },
  flexHose: {
    name: '不锈钢编织管',
    art: [
      tube('steel', 24, 'M-98-92C-130 40-30 150 20 60S90-90 98 60'),
      `<path fill="none" stroke="@steelDark" stroke-width="20" stroke-dasharray="3 5" opacity=".6" d="M-98-92C-130 40-30 150 20 60S90-90 98 60"/>`,
      move(
        -97,
        -112,
        box('brassX', 0, 0, 54, 42, 5),
        line('brassDark', 3, 'M-10-20v40M10-20v40'),
        box('toneY', 0, 26, 40, 14, 4),
      ),
      move(
        99,
        92,
        box('brassX', 0, 0, 54, 42, 5),
        line('brassDark', 3, 'M-10-20v40M10-20v40'),
        box('toneY', 0, -26, 40, 14, 4),
      ),
    ],
  },
  pump: {
    name: '水泵',
    art: [
      box('toneY', 46, 6, 170, 136, 18),
      line('toneDark', 6, 'M-14-30H114M-14-10H114M-14 10H114M-14 30H114M-14 50H114'),
      path('darkX', 'M124-58h18q12 0 12 14V56q0 14-12 14h-18z'),
      box('darkY', 46, -78, 84, 40, 8),
      disc('toneY', -70, 18, 76),
      disc('toneDark', -70, 18, 50),
      disc('steelY', -70, 18, 42),
      disc('toneDark', -70, 18, 20),
      box('toneX', -70, -82, 52, 56, 4),
      box('steelX', -70, -112, 70, 20, 5),
      box('darkY', 30, 98, 220, 22, 5),
      box('dark', 46, 84, 110, 14),
    ],
  },
  shower: {
    name: '手持花洒',
    lean: -24,
    art: [
      path('steelX', 'M-20-26h40l-6 150q-14 14-28 0z'),
      box('toneX', 0, 60, 22, 80, 10),
      disc('steelY', 0, -66, 82),
      disc('toneDark', 0, -66, 68),
      disc('whiteY', 0, -66, 64),
      ...[12, 30, 48].flatMap((radius, circle) =>
        Array.from({ length: 5 + circle * 6 }, (_, step) => {
          // Dividing by the number of holes in the ring, not by one less, keeps the last hole from
          // landing on the first. The count must equal the length given to Array.from above, or
          // the ring gets a gap or an overlap. Radii 12, 30 and 48 get 5, 11 and 17 holes, which
          // leaves neighbours about 15 to 18 units apart along the ring, so a changed radius needs
          // a changed count to look even. In the first ring, step 1 is a fifth of a turn, about
          // 1.257 radians.
          const angle = (step / (5 + circle * 6)) * 2 * Math.PI
          // The -66 repeats the centre of the three discs drawn before, so moving the shower head
          // means changing it here too. Step 0 lies to the right of that centre, and as y grows
          // downwards the holes go round clockwise: step 1 of the first ring lands at about 3.7,
          // -54.6. The outermost holes reach 48 + 3.6 = 51.6 from the centre and so stay inside
          // the white disc of radius 64. They must follow that disc in art, which would otherwise
          // hide them.
          return disc('toneDark', radius * Math.cos(angle), -66 + radius * Math.sin(angle), 3.6)
        }),
      ),
      box('steelY', 0, 134, 34, 20, 4),
    ],
  },
  basin: {
    name: '台上洗手盆',
    art: [
      tube('steel', 22, 'M0-20v-74q0-30 30-30h14'),
      box('steelY', 0, -30, 52, 18, 6),
      path('whiteX', 'M-146-10c6 100 60 130 146 130S140 90 146-10z'),
      oval('stoneDark', 0, -10, 147, 40),
      oval('white', 0, -14, 146, 38),
      oval('stone', 0, -8, 122, 28),
      oval('whiteY', 0, -3, 112, 22),
      oval('steelDark', 0, 6, 16, 5),
      path('toneY', 'M-14-42h28v14h-28z'),
    ],
  },
  toilet: {
    name: '抽水马桶',
    art: [
      path('whiteX', 'M34-130h86q12 0 10 14L118 6H44L30-116q-2-14 4-14z'),
      box('whiteY', 78, -132, 116, 22, 7),
      box('steelY', 78, -146, 28, 9, 4),
      path('whiteX', 'M-120 10H120c0 50-30 66-40 84l8 44H-42l4-40C-90 88-118 60-120 10z'),
      path('stoneDark', 'M-128-12h200v26h-200q-12-14 0-26z'),
      path('whiteY', 'M-126-18H62q12 0 12 12T62 6h-188c-16 0-16-24 0-24z'),
      path('stone', 'M-30 100h100l6 12H-32z'),
      path('toneY', 'M62-20h30v30H62z'),
    ],
  },
  drain: {
    name: '防臭地漏',
    art: [
      box('steelY', 0, 0, 264, 264, 12),
      box('steelDark', 0, 0, 236, 236, 8),
      box('steelX', 0, 0, 228, 228, 6),
      path('steelDark', hole(92)),
      path('steelY', hole(88)),
      ...[-56, -28, 0, 28, 56].map(y => box('dark', 0, y, Math.round(2 * Math.sqrt(76 * 76 - y * y)), 13, 6)),
      disc('toneY', 0, 0, 15),
    ],
  },
  waterMeter: {
    name: '水表',
    art: [
      path('toneY', 'M-74-50C-64-138 64-138 74-50z'),
      both(
        box('brassY', -118, 54, 60, 52, 4),
        line('brassDark', 3, 'M-142 30v48M-134 30v48M-126 30v48M-118 30v48'),
      ),
      disc('toneY', 0, 22, 104),
      disc('steelY', 0, 8, 92),
      disc('white', 0, 8, 78),
      box('dark', 0, -18, 106, 28, 3),
      text('white', 0, -9, 26, '00127'),
      text('dark', 0, 28, 20, 'm³'),
      disc('tone', -32, 50, 12),
      disc('red', 32, 50, 12),
    ],
  },
  sink: {
    name: '厨房水槽',
    art: [
      box('steelY', 0, 20, 300, 200, 18),
      box('steelDark', -64, 30, 142, 148, 20),
      box('steelX', -64, 34, 130, 136, 16),
      box('steelDark', 80, 30, 112, 148, 20),
      box('steelX', 80, 34, 100, 136, 16),
      disc('steelDark', -64, 38, 18),
      disc('dark', -64, 38, 8),
      disc('steelDark', 80, 38, 18),
      disc('dark', 80, 38, 8),
      tube('steel', 18, 'M10-66v-40q0-24-26-24t-26 24v62'),
      box('toneY', 34, -66, 34, 14, 7),
    ],
  },
  hoseClamp: {
    name: '水管卡箍',
    art: [
      [-58, -40, 74],
      [74, 60, 54],
    ].map(([x, y, radius]) =>
      [
        ring('steel', x!, y!, radius!, 17),
        `<circle fill="none" stroke="@steelDark" stroke-width="9" stroke-dasharray="3 7" cx="${x}" cy="${y}" r="${radius}"/>`,
        box('steelY', x!, y! - radius!, 52, 30, 6),
        path('toneY', hole(13, x! + 36, y! - radius!)),
        line('toneDark', 4, `M${x! + 28} ${y! - radius!}h16`),
      ].join(''),
    ),
  },
}
