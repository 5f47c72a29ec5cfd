/*
 * Installs the framework into a Vue app: helpers as global properties, directives under their
 * names, and the app's own start steps in the shared `extension` object. The helper types are
 * derived from `members`, so an entry added there is typed in templates too.
 */
import dayjs from 'dayjs'
import type { App } from 'vue'
import { API_URL, APP_RUN_ENV, IMG_URL } from '@/env'
import { $platform } from '@/shell'
import { directives } from './directives'
import { $http } from './request'
import { extension, type AppExtension } from './start/extension'
import { $auth } from './utils/auth'
import { $tools } from './utils/tools'

/** What every template can use without an import. Scripts import it. */
const members = {
  $API_URL: API_URL,
  $IMG_URL: IMG_URL,
  $http,
  $platform,
  $tools,
  $auth,
  $dayjs: dayjs,
}

declare module 'vue' {
  interface ComponentCustomProperties extends Members {}
  interface GlobalDirectives {
    /**
     * These keys are the names registered in `install` with a "v" in front; both places must
     * change together.
     */
    vHasRole: typeof directives.hasRole
    vHasPermi: typeof directives.hasPermi
    vPreventReClick: typeof directives.preventReClick
  }
}
type Members = typeof members

/** Equips every screen with the framework. */
export const norvane = {
  install(app: App, steps: AppExtension) {
    // Silences the whole app, the push log included; warnings and errors still come through.
    if (APP_RUN_ENV === 'prod') console.log = () => {}
    Object.assign(app.config.globalProperties, members)
    app.directive('hasRole', directives.hasRole)
    app.directive('hasPermi', directives.hasPermi)
    app.directive('preventReClick', directives.preventReClick)
    Object.assign(extension, steps)
  },
}
