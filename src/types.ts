/*
 * Derives the shell's types from the app's own tables of pages, windows and events, so a new row
 * there is known to the compiler without a change here. All imports are of types, so nothing is
 * loaded at run time.
 */
import type { Events } from './events'
import type { pages } from './pages'
import type { windows } from './windows'

type Page = (typeof pages)[number]
/**
 * The first index joins the lists under all keys, the second takes their rows: one union of every
 * window.
 */
type Window = (typeof windows)[keyof typeof windows][number]

/** Tells the compiler of the app's pages, overlay windows and events, so that it finds wrong ones everywhere. */
declare module './shell/table' {
  interface AppTypes {
    /**
     * Goes through the union row by row, with the path as key; `NonNullable` drops undefined from
     * what a page takes.
     */
    pageValues: { [Row in Page as Row['path']]: NonNullable<Row['takes']> }
    pageName: Page['name']
    windowId: Window['id']
    events: Events
  }
}

/** The components whose tags need no import. */
declare module 'vue' {
  // For template checks only: an entry here registers no component.
  interface GlobalComponents {
    DfCaptcha: typeof import('./components/df-captcha/df-captcha.vue').default
    DfDataPicker: typeof import('./components/df-data-picker/df-data-picker.vue').default
    DfGoods: typeof import('./components/df-goods/df-goods.vue').default
    DfGoodsparameter: typeof import('./components/df-goodsparameter/df-goodsparameter.vue').default
    DfNavBar: typeof import('./components/df-nav-bar/df-nav-bar.vue').default
    DfNonAuth: typeof import('./components/df-non-auth/df-non-auth.vue').default
    DfRelevant: typeof import('./components/df-relevant/df-relevant.vue').default
    DfSelectBottomModal: typeof import('./components/df-select-bottom-modal/df-select-bottom-modal.vue').default
    DfStandardLayout: typeof import('./components/df-standard-layout/df-standard-layout.vue').default
    DfUploadMultiple: typeof import('./components/df-upload-multiple/df-upload-multiple.vue').default
    DfVerificationCode: typeof import('./components/df-verification-code/df-verification-code.vue').default
  }
}
