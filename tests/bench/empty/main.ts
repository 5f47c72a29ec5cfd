import { createPinia } from 'pinia'
import { Button, Loading, PullRefresh } from 'vant'
import 'vant/lib/index.css'
import { createApp, h } from 'vue'

/** As little as a page can be with the app's libraries. What the app is measured by stays the same, whatever it uses of them. */
createApp(() => h(PullRefresh, () => [h(Loading), h(Button, { id: 'shown' }, () => '空白页')]))
  .use(createPinia())
  .mount('#app')
