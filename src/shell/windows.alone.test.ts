import { createApp, defineComponent, h } from 'vue'
import { expect, onTestFinished, test, vi } from 'vitest'
import { events, onEvent } from './events'
import { relaunch } from './pages'
import { setManifest, type ComponentLoader, type Manifest } from './table'
import PhoneScreen from './view/PhoneScreen.vue'
import { onWindowShow, showWindow } from './windows'

const home = '/pages/module/index/index'

test('a window whose code is still loading keeps the events that it is sent, and leaves the page in use', async () => {
  const told: unknown[] = []
  const content = defineComponent({
    setup() {
      onEvent('float-win-video', ({ activityId }) => told.push(activityId))
      onWindowShow(() => told.push('shown'))
      return () => h('p')
    },
  })
  let arrive = () => {}
  const slowly = vi.fn<ComponentLoader>(
    () => new Promise(resolve => (arrive = () => resolve({ default: content, __esModule: true } as never))),
  )
  const page: ComponentLoader = async () => ({ default: () => h('p') })
  const window = (id: string) => ({ id, content: `/${id}`, place: {}, zIndex: 1 })
  setManifest({
    pages: [{ path: home, title: '', meta: {}, windows: [window('floatwindow'), window('unbuilt')] }],
    tabs: [],
    componentAt: path => ({ [home]: page, '/floatwindow': slowly })[path],
  } as Partial<Manifest> as Manifest)

  document.body.innerHTML = '<div id="phone"></div>'
  const phone = createApp(PhoneScreen)
  phone.mount('#phone')
  onTestFinished(() => phone.unmount())
  await relaunch(home, { force: true })
  events.emit('float-win-video', { activityId: 7 })
  showWindow('floatwindow')
  await vi.waitFor(() => expect(slowly).toHaveBeenCalled())
  events.emit('float-win-video', { activityId: 8 })
  const cover = document.querySelector<HTMLElement>('.window')!
  expect(cover.style.display).toBe('none')
  arrive()
  await vi.waitFor(() => expect(told).toEqual([7, 8, 'shown']))
  expect(cover.style.display).toBe('')
  events.emit('float-win-video', { activityId: 9 })
  expect(told.at(-1)).toBe(9)
})
