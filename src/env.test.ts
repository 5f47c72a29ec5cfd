import { expect, onTestFinished, test, vi } from 'vitest'

test('an address may end with a slash', async () => {
  onTestFinished(() => void vi.unstubAllEnvs())
  vi.stubEnv('VITE_BASE_URL', 'https://api.example.com/')
  const { BASE_URL, IMG_URL } = await import('./env')
  expect([BASE_URL, IMG_URL]).toEqual(['https://api.example.com', '/app_images/rida'])
})
