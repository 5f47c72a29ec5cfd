export * from './app'
export * from './device'
export { dismissDialog, hideLoading, showActionSheet, showLoading, showModal, showToast } from './feedback'
export { events, onEvent } from './events'
export * from './http'
export * from './lifecycle'
export {
  addBackKeyHandler,
  back,
  currentPage,
  isNavigating,
  onNavigated,
  pageStack,
  pushPage,
  relaunch,
  replacePage,
  setBottomBackHandler,
  switchTab,
  type LeaveAnswer,
  type Outcome,
  type Page,
  type Target,
} from './pages'
export { buildRoute, parseRoute, structuredQuery, type Query } from './route'
export { keepPicture, previewImages } from './picture'
export { rpx, rpxToPx } from './rpx'
export { storage } from './storage'
export {
  findNamedPage,
  findPage,
  getManifest,
  tabPath,
  type ComponentLoader,
  type Manifest,
  type PageRow,
  type TabRow,
  type WindowRow,
} from './table'
export { setTabBadge } from './tabBar'
export {
  hideWindow,
  isWindowShown,
  onWindowHide,
  onWindowShow,
  showWindow,
  styleWindow,
  useWindow,
  type WindowAnimation,
} from './windows'
