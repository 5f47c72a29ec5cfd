// @vitest-environment node
import { expect, it, onTestFinished } from 'vitest'
import { startSandbox } from '..'

// The second save repeats the first apart from its default flag, which must still take effect even
// though no second row appears.
it('an address that is saved twice, since its answer was lost, is there once', async () => {
  const sandbox = await startSandbox()
  onTestFinished(() => sandbox.close())
  const { access_token: Authorization } = await sandbox.signIn({ mobile: '13800000002' })
  // Without a body this is a GET, and JSON.stringify(undefined) gives undefined, so fetch sends
  // none.
  const call = async (path: string, body?: object) => {
    const response = await fetch(`${sandbox.url}/api/account/v1/buyer/address/${path}`, {
      method: body ? 'POST' : 'GET',
      headers: { Authorization, 'content-type': 'application/json' },
      body: JSON.stringify(body),
    })
    return response.json()
  }
  const address = {
    addressProvinceId: 330000,
    addressCityId: 330700,
    addressCountyId: 330784,
    addressStreetId: 330784007,
    address: '金江龙村8号',
    receiveName: '李师傅',
    receiveMobile: '13905790001',
    defaultFlag: '0',
  }
  // Later counts are compared with this one, so the test holds whatever addresses the buyer starts
  // with.
  const { total } = await call('list')
  await call('insertAddress', address)
  await call('insertAddress', { ...address, defaultFlag: '1' })
  const { total: now, rows } = await call('list')
  expect(now).toBe(total + 1)
  expect(rows.filter((row: typeof address) => row.defaultFlag === '1')).toMatchObject([
    { receiveName: '李师傅' },
  ])

  // Another receiver makes it another address, so the total now grows from total + 1 to total + 2.
  await call('insertAddress', { ...address, receiveName: '王师傅' })
  expect((await call('list')).total).toBe(total + 2)
})
