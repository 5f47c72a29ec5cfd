import './style.css'
import './large-text.css'
import { createPinia } from 'pinia'
import { createApp } from 'vue'
import App from './App.vue'
import { APP_RUN_ENV } from './env'
import { manifest } from './manifest'
import { norvane } from './norvane-df'
import { application } from './norvane-df/application'
import { beforeHomePage } from './pages/df-ext/before-home-page'
import { handlerSchema } from './pages/df-ext/handle-schema'
import { openPageOfAddress, startShell } from './shell'

const app = createApp(App)
app.config.errorHandler = application.error
app.use(createPinia()).use(norvane, { beforeHomePage, handlerSchema })
void startShell(manifest, application)
if (APP_RUN_ENV !== 'prod') openPageOfAddress()
app.mount('#app')
