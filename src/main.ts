import './style.css'
import './large-text.css'
import { createPinia } from 'pinia'
import { createApp } from 'vue'
import App from './App.vue'
import { componentAt } from './components'
import { APP_RUN_ENV } from './env'
import { norvane } from './norvane-df'
import { application } from './norvane-df/application'
import { pages, tabs } from './pages'
import { beforeHomePage } from './pages/df-ext/before-home-page'
import { handlerSchema } from './pages/df-ext/handle-schema'
import { openPageOfAddress, startShell } from './shell'

const manifest = {
  appName: '五金Quellan',
  versionName: '1.7.6',
  windowTitle: 'Maruvex',
  pages,
  tabs,
  notFoundPath: '/norvane-df/pages/404',
  componentAt,
}

const app = createApp(App)
app.config.errorHandler = application.error
app.use(createPinia()).use(norvane, { beforeHomePage, handlerSchema })
void startShell(manifest, application)
if (APP_RUN_ENV !== 'prod') openPageOfAddress()
app.mount('#app')
