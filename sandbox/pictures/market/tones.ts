interface Tone {
  fill: string
  /** The head of a page, which has white words all over it. */
  deep: string
  /** The ground of an advert that stands between goods, and the words on it. */
  pale: string
  ink: string
  button: string
  /** The tone of the first of the goods, one that stands out. */
  goodsTone: number
}

const tones = {
  blue: {
    fill: '#0d4991↘#4a9ff8',
    deep: '#0d4991→#2467b5',
    pale: '#d3e4fc↘#edf5ff',
    ink: '#0d3a78',
    button: '#ffd34d',
    goodsTone: 2,
  },
  orange: {
    fill: '#f97701↘#ffb648',
    deep: '#a84300→#b04600',
    pale: '#ffe0bd↘#fff4e6',
    ink: '#7a3600',
    button: '#ffffff',
    goodsTone: 0,
  },
  red: {
    fill: '#e8301c↘#ff8a5c',
    deep: '#c4260f→#d32613',
    pale: '#ffd9d1↘#fff1ed',
    ink: '#8f1f0d',
    button: '#ffe27a',
    goodsTone: 0,
  },
  green: {
    fill: '#0b6b50↘#3cc08f',
    deep: '#0b6b50→#0f7457',
    pale: '#c9ecdc↘#ecf9f3',
    ink: '#0b4f3a',
    button: '#ffe27a',
    goodsTone: 2,
  },
  navy: {
    fill: '#16243d↘#3f5f94',
    deep: '#16243d→#3f5f94',
    pale: '#d8e0f0↘#eff3fa',
    ink: '#16243d',
    button: '#ffb648',
    goodsTone: 1,
  },
  gold: {
    fill: '#b8790f↘#f5c451',
    deep: '#8a5800→#8f5c00',
    pale: '#fae4ae↘#fff9e9',
    ink: '#5f3f00',
    button: '#ffffff',
    goodsTone: 0,
  },
} satisfies Record<string, Tone>

export type BannerTone = keyof typeof tones

/** The first one for a name that nobody knows. */
export const toneOf = (name: string): Tone =>
  Object.hasOwn(tones, name) ? tones[name as BannerTone] : tones.blue

const places = {
  local: 'green',
  seckill_activity: 'red',
  special_goods: 'orange',
  new_goods: 'blue',
  lower_goods: 'green',
  direct_factory: 'navy',
  coupon_center: 'blue',
  good_goods: 'gold',
  second_hand_market: 'green',
  client_raffle: 'red',
  comprehensive_market_page: 'orange',
  mkt_live: 'navy',
  recommend_gift: 'red',
  new_user: 'orange',
} satisfies Record<string, BannerTone>

/** A place has one colour on its icon and on all that leads there. It goes by the kind of the link. */
export const toneOfPlace = (classify: string): BannerTone =>
  Object.hasOwn(places, classify) ? places[classify as keyof typeof places] : 'blue'
