export * from './app'
export * from './cache'
export * from './carrier'
export * from './device'
export * from './download'
export {
  coverWhile,
  dismissDialog,
  hideLoading,
  hideToast,
  keepToast,
  placeToast,
  showActionSheet,
  showLoading,
  showModal,
  showToast,
  showToastNext,
  type ToastIcon,
} from './feedback'
export { keepEarlyCalls } from './earlyCalls'
export { events, onEvent } from './events'
export { hideExplanation, showExplanation } from './explanation'
export * from './files'
export { byKeys, moveFocus, useFocus } from './focus'
export * from './http'
export * from './idle'
export { installApplication, installResources, installedPackages } from './install'
export * from './keyboard'
export { useLayer } from './layer'
export * from './lifecycle'
export { fetchLostPictures } from './lostPictures'
export * from './network'
export {
  addBackKeyHandler,
  back,
  currentPage,
  findTarget,
  isCovered,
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
} from './pages'
export {
  paymentPlugin,
  paymentProviders,
  requestPayment,
  type PaymentAnswer,
  type ProviderOrder,
} from './payment'
export * from './permissions'
export { previewImages, savePicture } from './picture'
export { playVideo } from './player'
export * from './push'
export { buildRoute, parseRoute, type PageRoute, type Query, type Target } from './route'
export { rpx, rpxToPx } from './rpx'
export { scanCode, type CodeFormat } from './scanner'
export * from './share'
export { stopsOf } from './stops'
export { storage } from './storage'
export * from './system'
export {
  findNamedPage,
  findPage,
  getManifest,
  tabPath,
  type AppTypes,
  type LoadedComponent,
  type Manifest,
  type PageName,
  type PagePath,
  type PageRow,
  type PageValues,
  type PlainPath,
  type TabRow,
  type WindowId,
  type WindowRow,
} from './table'
export { setTabBadge } from './tabBar'
export {
  hideWindow,
  isWindowShown,
  onWindowClose,
  onWindowHide,
  onWindowShow,
  showWindow,
  styleWindow,
  useWindow,
  type WindowAnimation,
} from './windows'
