import { createPinia } from 'pinia'
import { Button, Loading, PullRefresh } from 'vant'
import 'vant/lib/index.css'
import { createApp, h } from 'vue'

/** A page of nothing but the libraries that the app starts with. */
createApp(() => h(PullRefresh, () => [h(Loading), h(Button, { id: 'shown' }, () => '空白页')]))
  .use(createPinia())
  .mount('#app')
