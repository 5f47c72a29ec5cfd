/*
 * Checks how the build's constants come from the environment, which is read once, as the module
 * loads: hence the import after the stubs.
 */
import { expect, onTestFinished, test, vi } from 'vitest'

test('an address may end with a slash, and only a version that says so is for tests', async () => {
  onTestFinished(() => void vi.unstubAllEnvs())
  vi.stubEnv('VITE_BASE_URL', 'https://api.example.com/')
  vi.stubEnv('VITE_APP_RUN_ENV', 'production')
  const { APP_RUN_ENV, BASE_URL, IMG_URL } = await import('./env')
  expect([BASE_URL, IMG_URL, APP_RUN_ENV]).toEqual(['https://api.example.com', '/app_images/rida', 'prod'])
})
