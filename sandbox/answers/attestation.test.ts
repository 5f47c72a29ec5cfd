/*
 * Takes a shop's attestation over HTTP through a running sandbox, from faulty submissions to
 * approval. One sandbox serves the whole file, and each call signs in anew with the number it is
 * given, so a request can come from another account.
 */
import { afterAll, beforeAll, expect, it } from 'vitest'
import { startSandbox, type RunningSandbox } from '..'

let sandbox: RunningSandbox
beforeAll(async () => void (sandbox = await startSandbox()))
afterAll(() => sandbox.close())

const mobile = '13800000003'
const account = '/api/account'

async function call(path: string, from: string, body?: unknown) {
  const { access_token: Authorization } = await sandbox.signIn({ mobile: from })
  // For a form the content type is left to fetch, which adds the boundary that separates the
  // parts; setting it by hand would make the upload unreadable.
  const isForm = body instanceof FormData
  const response = await fetch(sandbox.url + path, {
    method: body ? 'POST' : 'GET',
    headers: isForm ? { Authorization } : { Authorization, 'content-type': 'application/json' },
    body: isForm ? body : JSON.stringify(body),
  })
  return response.json()
}

async function upload(from: string): Promise<number> {
  const form = new FormData()
  form.append('file', new Blob(['1'], { type: 'image/png' }), '门店.png')
  return (await call('/api/community/v1/annex/upload/account', from, form)).data.id
}

const submit = (form: object) => call(`${account}/v1/buyer/buyer/authenticationByActBuyer`, mobile, form)

it('takes a shop once all of it can be looked into, and gives the buyer to the named centre', async () => {
  const shop = {
    name: '陈志强',
    mobile,
    storeName: '志强五金',
    storeAddress: '金江龙村',
    authenticationInvitationCode: '880502',
    storeProvinceId: 330000,
    storeCityId: 330700,
    storeCountyId: 330784,
    storeStreetId: 330784007,
    imgIds: [await upload(mobile)],
  }
  // Each fault replaces one field of a good shop. The city, for example, lies outside the given
  // province, and the last photo exists but was uploaded by another account.
  const faults: [object, string][] = [
    [{ name: ' ' }, '请填写真实姓名'],
    [{ mobile: '13800000001' }, '手机号码与当前账号不一致'],
    [{ authenticationInvitationCode: '1' }, '服务中心编号不存在，请核对后重新提交'],
    [{ storeCityId: 130200 }, '门店区域不正确，请重新选择'],
    [{ imgIds: [await upload('13800000001')] }, '门店照片已失效，请重新上传'],
  ]
  // Run before the good submission, since the refusals must not stop it from being taken.
  for (const [fault, msg] of faults) expect(await submit({ ...shop, ...fault })).toEqual({ code: -1, msg })

  expect(await submit(shop)).toMatchObject({ code: 1, data: '1' })
  await sandbox.attest({ mobile, approved: true })
  const { buyer } = await call(`${account}/user/getInfo`, mobile)
  expect(buyer).toMatchObject({ authenticationStatus: '3', storeName: '志强五金', serviceProviderId: 502 })
  // Once approved, even the same shop can't be submitted again.
  expect((await submit(shop)).code).toBe(-1)
})
