/*
 * Checks that a pending update has the upgrade window loaded by the time beforeHomePage resolves.
 */
import { createPinia, setActivePinia } from 'pinia'
import { expect, test, vi } from 'vitest'
import { manifest } from '@/manifest'
import { useNorvaneStore } from '@/norvane-df/store'
import { setManifest } from '@/shell/table'
import { beforeHomePage } from './before-home-page'

test('a new application can be announced as soon as the home page opens', async () => {
  setActivePinia(createPinia())
  // The spy passes calls on to the real manifest, so the component is really loaded; the one
  // expected result also rules out a second load.
  const componentAt = vi.fn<typeof manifest.componentAt>(manifest.componentAt)
  setManifest({ ...manifest, componentAt })
  useNorvaneStore().SET_VERSION_INFO({ needUpdate: true })
  await beforeHomePage()
  expect(componentAt.mock.settledResults).toMatchObject([{ value: { default: { __name: 'upgrade' } } }])
})
