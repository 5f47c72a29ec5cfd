/*
 * Runs the application update dialog with a faked network and a failing download, and counts the
 * downloads that follow the user's answers. Over wifi there is only the closing dialog to answer;
 * over 4g a question comes first, and a no there quits without a download.
 */
import { createPinia, setActivePinia } from 'pinia'
import { expect, test, vi } from 'vitest'
import { downloadFile, networkType, quitApp } from '@/shell'
import { feedback } from '@/shell/feedback'
import { useNorvaneStore } from '../store/norvane'
import { appUpdateDialog } from './version-util'

// With spy, the real functions still run unless mocked, so the dialogs open and can be answered
// through feedback.
vi.mock('@/shell', { spy: true })

test.each([
  ['wifi', [true], 1],
  ['4g', [true, true], 1],
  ['4g', [false], 0],
] as const)(
  'over %s, after the answers %o, %i packages are downloaded',
  async (network, answers, downloads) => {
    setActivePinia(createPinia())
    const store = useNorvaneStore()
    store.SET_DEVICE_INFO({ osName: 'android' })
    store.SET_VERSION_INFO({ needUpdate: true, upgradeUrl: 'https://cdn.example.com/a.apk' })
    vi.mocked(networkType).mockReturnValue(network)
    vi.mocked(downloadFile).mockReset().mockRejectedValue(new Error('No connection.'))
    vi.mocked(quitApp).mockReset()

    const updated = appUpdateDialog()
    for (const answer of answers) {
      await vi.waitFor(() => expect(feedback.modal).toBeDefined())
      feedback.modal!.answer(answer)
    }
    await updated
    expect(downloadFile).toHaveBeenCalledTimes(downloads)
    expect(quitApp).toHaveBeenCalledOnce()
  },
)
