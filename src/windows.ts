/*
 * Lists the overlay windows that each page may have: which page is their content, where they lie
 * and in what order over each other. `as const satisfies` checks every row against `WindowRow` and
 * still keeps the literal ids and keys for the types. An id is unique only within its page:
 * `floatwindow` stands under both `home` and `live`. Where windows of one page overlap, `zIndex`
 * decides, so `upgrade` with 9999 covers the others of `home`, which have 9.
 */
import type { WindowRow } from './shell'

/**
 * One object shared by many rows, and spread into two more that add a margin: a change here
 * reaches them all.
 */
const full = { width: '100%', height: '100%', bottom: '0' }
const corner = { width: '112px', height: '192px', bottom: '30px', right: '30px' }
const small = { width: '100px', height: '200px', bottom: '30px', right: '30px' }
/**
 * Half-transparent black. Rows without a `mask`, such as `goodsDetail`, don't dim what is behind
 * them.
 */
const dimmed = 'rgba(0,0,0,0.5)'

const home = '/pages/module/index/windows/'
/**
 * `good-list` below it serves two pages, as `goodsList` in `live` and as `forecastList` in
 * `forecast`.
 */
const live = '/pages/module/live/windows/'
const floatWindow = '/pages/df-ext/floatwindow'
const sample = '/pages/example/test'

/** The overlay windows, by the page that declares them. */
export const windows = {
  home: [
    { id: 'floatwindow', content: floatWindow, place: corner, floats: true, zIndex: 9 },
    { id: 'upgrade', content: `${home}upgrade`, place: full, mask: dimmed, zIndex: 9999 },
    { id: 'coupon', content: `${home}coupon`, place: full, mask: dimmed, zIndex: 9 },
    { id: 'activity', content: `${home}activity`, place: full, mask: dimmed, zIndex: 9 },
    { id: 'activityProgress', content: `${home}activityProgress`, place: full, mask: dimmed, zIndex: 9 },
    { id: 'kelbo', content: `${home}kelbo`, place: full, mask: dimmed, zIndex: 9 },
    { id: 'redpacket', content: `${home}redpacket`, place: full, mask: dimmed, zIndex: 9 },
  ],

  live: [
    { id: 'floatwindow', content: floatWindow, place: corner, floats: true, zIndex: 1 },
    { id: 'goodsList', content: `${live}good-list`, place: full, mask: dimmed, zIndex: 1 },
    { id: 'goodsDetail', content: `${live}good-detail`, place: full, zIndex: 9 },
    {
      id: 'kelboModal',
      content: `${live}kelbo-modal`,
      place: { width: '100%', height: '70%' },
      mask: dimmed,
      zIndex: 9,
    },
    {
      id: 'couponModal',
      content: `${live}coupon-modal`,
      place: { ...full, margin: 'auto' },
      mask: dimmed,
      zIndex: 10,
    },
    {
      id: 'raffleModal',
      content: `${live}raffle-model`,
      place: { ...full, margin: 'auto' },
      mask: dimmed,
      zIndex: 10,
    },
  ],

  forecast: [{ id: 'forecastList', content: `${live}good-list`, place: full, zIndex: 1 }],

  me: [
    {
      id: 'customerService',
      content: '/pages/module/me/windows/customerService',
      place: full,
      mask: dimmed,
      zIndex: 9,
    },
  ],

  sample: [
    { id: 'testsub1', content: sample, place: small, floats: true, zIndex: 1 },
    { id: 'page', content: sample, place: small, zIndex: 1 },
  ],
} as const satisfies Record<string, readonly WindowRow[]>
