import './olderBrowsers'
import './style.css'
import { createPinia } from 'pinia'
import { createApp } from 'vue'
import App from './App.vue'
import { componentAt } from './componentAt'
import { APP_RUN_ENV, HOME_PAGE } from './env'
import { manifest } from './manifest'
import { offerNewRelease } from './newRelease'
import { fetchNextPages } from './nextPages'
import { norvane } from './norvane-df'
import { application } from './norvane-df/application'
import { AppConfigData } from './norvane-df/start/data'
import { VersionData } from './norvane-df/start/version'
import { getToken } from './norvane-df/token'
import { afterLogin } from './pages/df-ext/after-login'
import { beforeHomePage } from './pages/df-ext/before-home-page'
import { handlerSchema } from './pages/df-ext/handle-schema'
import { keepEarlyCalls, onNavigated, openPageOfAddress, startShell } from './shell'

const app = createApp(App)
app.config.errorHandler = application.error
app.use(createPinia()).use(norvane, { beforeHomePage, handlerSchema, afterLogin })
window.addEventListener('vite:preloadError', () => void offerNewRelease().catch(() => {}))
// The splash screen covers the entry page, unless that is the advert: to draw it would only hold up the next one.
const off = onNavigated(({ name }) => {
  if (name === 'init' && HOME_PAGE !== 'AD') return
  off()
  keepEarlyCalls()
  app.mount('#app')
})
onNavigated(fetchNextPages)
void startShell(manifest, application)
// What the start waits for, and the first page's code, are on their way while the phone draws the first screen.
if (getToken()) void AppConfigData.ready()
componentAt(getToken() ? '/pages/module/index/index' : '/pages/module/auth/mobile').catch(() => {})
void VersionData.ready()
if (APP_RUN_ENV !== 'prod') openPageOfAddress(['home', 'login'])
