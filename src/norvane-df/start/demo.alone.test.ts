/*
 * Checks that `goHome` opens the developers' guide when the configured mode is `DEMO`.
 */
import { expect, test, vi } from 'vitest'
import { currentPath, openPage, see } from '@/testing'
import { goHome } from '.'

// Only the mode is replaced; the other settings stay real.
vi.mock(import('@/env'), async original => ({ ...(await original()), HOME_PAGE: 'DEMO' as const }))

test('a build for developers opens on the guide', async () => {
  await openPage('/pages/system/system')
  goHome()
  await see('开发规范')
  expect(currentPath()).toBe('/pages/example/index')
})
