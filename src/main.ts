import './olderBrowsers'
import './style.css'
import { createPinia } from 'pinia'
import { createApp } from 'vue'
import App from './App.vue'
import { componentAt } from './componentAt'
import { APP_RUN_ENV } from './env'
import { manifest } from './manifest'
import { norvane } from './norvane-df'
import { application } from './norvane-df/application'
import { getToken } from './norvane-df/token'
import { afterLogin } from './pages/df-ext/after-login'
import { beforeHomePage } from './pages/df-ext/before-home-page'
import { handlerSchema } from './pages/df-ext/handle-schema'
import { openPageOfAddress, startShell } from './shell'

const app = createApp(App)
app.config.errorHandler = application.error
app.use(createPinia()).use(norvane, { beforeHomePage, handlerSchema, afterLogin })
void startShell(manifest, application)
// The home page's code comes while the start asks for the profile.
if (getToken()) componentAt('/pages/module/index/index')?.().catch(() => {})
if (APP_RUN_ENV !== 'prod') openPageOfAddress(['home', 'login'])
app.mount('#app')
