/*
 * Starts a real sandbox and checks it from outside, over HTTP and over MQTT on a WebSocket. The
 * tests share one instance that is reset before each of them, so tokens, failures and messages
 * don't carry over. They usually sign in through tokenOf, call an endpoint and compare the answer:
 * ask gives the parsed body, send the whole response where the HTTP status matters. The sandbox
 * object itself works the switches that the app has no endpoint for. The last test needs no server
 * and inspects the table of answers.
 */
import { readFile } from 'node:fs/promises'
import mqtt, { type IClientOptions, type MqttClient } from 'mqtt'
import { afterAll, beforeAll, beforeEach, describe, expect, it } from 'vitest'
import type { Call } from './answer'
import { answerOf, areas, routeOf, type Route } from './routes'
import { examples } from './seed/examples'
import { startSandbox, type RunningSandbox } from '.'

const { spuCode } = examples.ordinary

let sandbox: RunningSandbox

// With void the hook resolves to nothing, since Vitest would take a returned function for a
// clean-up.
beforeAll(async () => void (sandbox = await startSandbox()))
// Returning the promise makes Vitest wait for the reset before the test begins.
beforeEach(() => sandbox.reset())
afterAll(() => sandbox.close())

interface Sent {
  token?: string
  body?: unknown
}

function send(method: string, path: string, { token = '', body }: Sent = {}) {
  // For a form, fetch must write the content type itself, because it contains the boundary between
  // the parts. A header set here would lack it.
  const isForm = body instanceof FormData
  // Without a body, JSON.stringify gives undefined, so a GET is sent with none.
  return fetch(`${sandbox.url}/api${path}`, {
    method,
    headers: { Authorization: token, ...(isForm ? {} : { 'content-type': 'application/json' }) },
    body: isForm ? body : JSON.stringify(body),
  })
}

/**
 * Drops the HTTP status. Refusals that come with a code in the body can still be told by that
 * code.
 */
const ask = async (method: string, path: string, sent?: Sent) => (await send(method, path, sent)).json()

const tokenOf = async (mobile: string) => (await sandbox.signIn({ mobile })).access_token

describe('logging in', () => {
  const logIn = (username: string, password: string) =>
    ask('POST', '/auth/login', { body: { username, password } })

  it('gives a token that opens the profile until the log-out', async () => {
    const { code, data } = await logIn('13800000001', 'Quellan123')
    const token = data.access_token
    const profile = await ask('GET', '/account/user/getInfo', { token })
    expect([code, profile.code, profile.buyer.authenticationStatus]).toEqual([1, 1, '3'])
    expect(profile.roles).toEqual(expect.arrayContaining(['secondhand', 'buyerSwitchArea']))
    // Leaving out the first letter catches both "password" and "Password" in field names.
    expect(JSON.stringify(profile)).not.toContain('assword')

    await ask('DELETE', '/auth/logout', { token })
    // The same token that worked above is now turned away by the HTTP status, not by a code in the
    // body.
    expect((await send('GET', '/account/user/getInfo', { token })).status).toBe(401)
  })

  it('is refused with a wrong password, an unknown number or a password that is no text', async () => {
    // The first password differs from the right one only in its capital letter. All three cases
    // expect the same message, so the answer doesn't reveal whether a number is registered.
    for (const [username, password] of [
      ['13800000001', 'quellan123'],
      ['13900000000', 'Quellan123'],
      ['13800000001', null],
    ]) {
      expect(await logIn(username as string, password as string)).toMatchObject({
        code: -1,
        msg: '账号或密码错误',
      })
    }
  })

  it('refuses calls without a token, but not those that need none', async () => {
    // The first endpoint needs a token and the second doesn't. Both are called without one.
    expect((await send('GET', '/account/dict/list')).status).toBe(401)
    expect(await ask('GET', '/community/v1/upgrade/lastVersion')).toMatchObject({ code: 1 })
  })
})

describe('SMS codes', () => {
  const captcha = async (query = '') =>
    (await ask('GET', `/message/v1/common/sms/sendCode/preCheck?${query}`)).data
  const sendCode = (values: Record<string, unknown>) => {
    // The parameters are turned into text first, so that numbers such as x can be passed as they
    // are.
    const query = new URLSearchParams(Object.entries(values).map(([name, value]) => [name, String(value)]))
    return ask('GET', `/message/v1/common/sms/sendCode?${query}`)
  }

  it('are sent for a puzzle whose piece lies in the gap, at whatever size it is shown', async () => {
    const { uuid } = await captcha('captchaType=SLIDER')
    const x = Number(await sandbox.solution())
    // The solution applies to a picture half as wide as the 520 given here, so the right place is
    // x * 2.
    const request = { phoneNumber: '13800000009', type: 'buyer_register', uuid, checkImageWidth: 520 }
    // The unscaled x misses the gap. This failure must not use up the puzzle, as the next call
    // solves it with the same uuid.
    expect((await sendCode({ ...request, x })).code).toBe(-1)
    // Four pixels off at double size are two in the picture's own measure, which is still
    // accepted.
    expect((await sendCode({ ...request, x: x * 2 + 4 })).code).toBe(1)
    // Even the exact place is refused now, because a solved puzzle can't be used again.
    expect((await sendCode({ ...request, x: x * 2 })).code).toBe(-1)
  })

  it('register a buyer once, and only for what they were sent for', async () => {
    const { uuid, checkImageBase64Str } = await captcha()
    // These three bytes begin every JPEG file. Without a captchaType the captcha is a picture,
    // answered by checkCode instead of x.
    expect(Buffer.from(checkImageBase64Str, 'base64').subarray(0, 3).toString('hex')).toBe('ffd8ff')
    const mobile = '13800000009'
    await sendCode({ phoneNumber: mobile, type: 'buyer_register', uuid, checkCode: await sandbox.solution() })

    const body = { mobile, smsVerificationCode: '123456' }
    // The code was sent for registering, so it doesn't log in. This has to come before the
    // registration, which shows that the failed try left the code usable.
    expect((await ask('POST', '/auth/sms-login', { body })).code).toBe(-1)
    const { data } = await ask('POST', '/auth/register', { body })
    const { buyer } = await ask('GET', '/account/user/getInfo', { token: data.access_token })
    expect(buyer).toMatchObject({ mobile, authenticationStatus: '0' })
    // Sending the same registration a second time is refused.
    expect((await ask('POST', '/auth/register', { body })).code).toBe(-1)
  })
})

/**
 * The content is just a repeated byte, so the type given here, not the bytes, is what makes the
 * upload count as a picture or a video.
 */
async function upload(type: string, size: number) {
  const form = new FormData()
  form.append('file', new Blob([Buffer.alloc(size, 7)], { type }), '门店.png')
  return send('POST', '/community/v1/annex/upload/account', {
    token: await tokenOf('13800000001'),
    body: form,
  })
}

describe('uploads', () => {
  it('are kept and can be fetched', async () => {
    const { data } = await (await upload('image/png', 2000)).json()
    // The address must not be derivable from the id that the app handles.
    expect(data.url).not.toContain(data.id)
    expect(data).toMatchObject({ annexSize: 2000, annexType: 'image/png', originalName: '门店.png' })
    // The file is fetched without a token, and from the root instead of below /api.
    const file = await fetch(sandbox.url + data.url)
    expect([file.headers.get('content-type'), (await file.arrayBuffer()).byteLength]).toEqual([
      'image/png',
      2000,
    ])
  })

  it('are refused above 10 MB, and when they are neither picture nor video', async () => {
    const limit = 10 * 1024 * 1024
    // The limit itself, 10485760 bytes, is still accepted, and one byte more is not.
    expect((await upload('video/mp4', limit)).status).toBe(200)
    expect((await upload('video/mp4', limit + 1)).status).toBe(413)
    // A body far above the limit must also get a proper answer, not just a broken connection.
    expect((await upload('video/mp4', 3 * limit)).status).toBe(413)
    // SVG isn't accepted as a picture, although its type begins with "image/". The refusal is a
    // code in the body, not a 413.
    expect(await (await upload('image/svg+xml', 10)).json()).toMatchObject({ code: -1 })
  })
})

describe('switches', () => {
  // Each row gives the kind of failure, the HTTP status and the code in the body. The last two
  // kinds fail with HTTP 200, so only the code shows them.
  it.each([
    ['HTTP 500', 500, 500],
    ['HTTP 401', 401, 401],
    ['code 0', 200, 0],
    ['code -1', 200, -1],
  ] as const)('let a call fail by %s for the given number of times', async (how, status, code) => {
    await sandbox.fail({ key: 'common.checkVersion', how, times: 2 })
    for (const _ of [1, 2]) {
      const response = await send('GET', '/community/v1/upgrade/lastVersion')
      expect([response.status, (await response.json()).code]).toEqual([status, code])
    }
    // The third call succeeds, since the failure was ordered for two.
    expect((await ask('GET', '/community/v1/upgrade/lastVersion')).code).toBe(1)
  })

  it('take a failure back', async () => {
    await sandbox.fail({ key: 'common.checkVersion', how: 'HTTP 500' })
    // Zero times removes the failure that the line before had set without a limit.
    await sandbox.fail({ key: 'common.checkVersion', how: 'HTTP 500', times: 0 })
    expect((await ask('GET', '/community/v1/upgrade/lastVersion')).code).toBe(1)
  })

  it('let a call go unanswered until the reset', async () => {
    // No number of times is given, so the failure lasts until the reset.
    await sandbox.fail({ key: 'bill.getInfo', how: 'no answer' })
    const token = await tokenOf('13800000001')
    // A browser would repeat a call whose connection ends before the first byte.
    for (const _ of [1, 2]) {
      // The headers do arrive, so fetch resolves, and only reading the body fails. "terminated" is
      // the message of Node's fetch for a body that breaks off.
      const response = await send('GET', '/account/user/getInfo', { token })
      await expect(response.text()).rejects.toThrow('terminated')
    }
    await sandbox.reset()
    // An answer comes again, and it is 401 because the reset has also dropped the token.
    expect((await send('GET', '/account/user/getInfo', { token })).status).toBe(401)
  })

  it('work over HTTP as well, but not for the forms of other sites', async () => {
    // The body is the same for both types, so the type alone decides. Browsers let a page post
    // text/plain to another site without asking first, but not JSON.
    const turn = (type: string) =>
      fetch(`${sandbox.url}/sandbox/attest`, {
        method: 'POST',
        headers: { 'content-type': type },
        body: '{"mobile":"13800000003","approved":true}',
      })
    const status = async () => {
      const { buyer } = await ask('GET', '/account/user/getInfo', { token: await tokenOf('13800000003') })
      return buyer.authenticationStatus
    }
    // Array elements are evaluated in order, so the status is read after the switch has answered.
    expect([(await turn('text/plain')).status, await status()]).toEqual([415, '0'])
    expect([(await turn('application/json')).status, await status()]).toEqual([200, '3'])
  })

  // Each row holds a switch, its fields and the expected message. The misspelt names are part of
  // the cases: stok is answered with the known names, and recordContnt shows up as a missing
  // recordContent.
  it.each([
    ['moveTime', { hours: 'two' }, 'hours is written like 1, not "two".'],
    ['moveShow', { activityId: 901, move: 'stop' }, /^move can be "start", .*, not "stop"\.$/],
    ['attest', { mobile: '13800000003' }, 'approved is missing.'],
    ['changeGifts', { stock: -1 }, "stock can't be less than 0."],
    ['changeGoods', { spuCode, change: { stok: 5 } }, /^There is no stok, only stock, /],
    ['changeGoods', { spuCode, change: { stock: 'none' } }, 'stock is written like 0, not "none".'],
    [
      'push',
      { mobile: '13800000001', channel: 'chat', message: { recordContnt: '您好' } },
      'recordContent is missing.',
    ],
    ['tellShow', { activityId: 901, message: { type: 'a' } }, 'type is written like 20000, not "a".'],
    ['changeGoods', { spuCode, skuCode: 'X', change: { stock: 5 } }, /has the number X\.$/],
  ])('say what is wrong with %s %j', async (name, fields, msg) => {
    const reply = await fetch(`${sandbox.url}/sandbox/${name}`, {
      method: 'POST',
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify(fields),
    })
    // stringMatching turns a plain string into a pattern, so it also matches within a longer
    // message, and its full stop stands for any character.
    expect(await reply.json()).toEqual({ code: -1, msg: expect.stringMatching(msg) })
  })

  it('show what the sandbox keeps, of itself and of a buyer', async () => {
    // Without a name, the state is two lists of names, first the sandbox's own and then a buyer's.
    const [ofWorld, ofBuyer] = await sandbox.state()
    expect([ofWorld, ofBuyer]).toEqual([
      expect.arrayContaining(['marketRules']),
      expect.arrayContaining(['addresses']),
    ])
    expect(await sandbox.state({ name: 'marketRules' })).toContain('minimumAmount')
    expect(await sandbox.state({ name: 'addresses', mobile: '13800000002' })).toContain('李秀英')
    // An unknown name is an error that quotes it, not an empty result.
    await expect(sandbox.state({ name: 'address' })).rejects.toThrow('"address"')
  })

  it('tell what the app sent, without its passwords', async () => {
    // This log-in fails, but the call is recorded all the same.
    await ask('POST', '/auth/login', { body: { username: '13800000001', password: 'secret' } })
    await ask('POST', '/community/v1/app/logs/hotfix', { body: { log: 'done' } })
    const [call] = await sandbox.calls({ key: 'login.formLogin' })
    // Only the value of the password is masked. The user name stays readable.
    expect(call.body).toEqual({ username: '13800000001', password: '***' })
    expect(await sandbox.reports({ type: 'hotfix' })).toMatchObject([{ content: { log: 'done' } }])
  })
})

describe('the message broker', () => {
  const clients: MqttClient[] = []
  // With clean set to false, the broker keeps subscriptions and missed messages for the client id.
  // The short reconnectPeriod of 20 ms lets a dropped client return quickly, and tests that expect
  // an end for good set it to 0.
  const connect = (options: IClientOptions) => {
    const client = mqtt.connect(`${sandbox.url.replace('http', 'ws')}/mqtt`, {
      clientId: 'buyer:1001',
      username: '13800000001',
      protocolVersion: 4,
      clean: false,
      reconnectPeriod: 20,
      ...options,
    })
    // Kept before the outcome is known, so that refused clients are ended as well.
    clients.push(client)
    return new Promise<MqttClient>((resolve, reject) =>
      client.once('connect', () => resolve(client)).once('error', reject),
    )
  }
  // Runs before the outer hook closes the sandbox. The argument true ends each client without
  // waiting for messages under way.
  afterAll(() => Promise.all(clients.map(client => client.endAsync(true))))

  it('admits a buyer only with its own identity and a valid token', async () => {
    const password = await tokenOf('13800000001')
    // Each entry spoils one of the three values and leaves the others right. The connection after
    // the loop shows that the unspoilt set is accepted.
    for (const wrong of [{ password: 'x' }, { clientId: 'buyer:1002' }, { username: '13800000002' }]) {
      await expect(connect({ password, ...wrong, reconnectPeriod: 0 })).rejects.toThrow('Connection refused')
    }
    await expect(connect({ password })).resolves.toBeDefined()
  })

  it('ends the connection with the log-in', async () => {
    const password = await tokenOf('13800000002')
    // A second buyer stays connected throughout, to show that ending one buyer's log-in leaves
    // others alone.
    const other = await connect({ clientId: 'buyer:1002', username: '13800000002', password })
    for (const end of [
      (token: string) => ask('DELETE', '/auth/logout', { token }),
      () => sandbox.expireTokens({ mobile: '13800000001' }),
    ]) {
      const token = await tokenOf('13800000001')
      // Without automatic reconnection, a lost connection stays lost and can be observed.
      const client = await connect({ password: token, reconnectPeriod: 0 })
      await end(token)
      await expect.poll(() => client.connected).toBe(false)
    }
    expect(other.connected).toBe(true)
  })

  it("brings a buyer its own messages, also those it missed, and nobody else's", async () => {
    const client = await connect({ password: await tokenOf('13800000001') })
    const received: string[] = []
    const textOf = (payload: Buffer) => JSON.parse(String(payload)).recordContent
    client.on('message', (topic, payload) => received.push(`${topic} ${textOf(payload)}`))
    await client.subscribeAsync('chat/1001', { qos: 2 })
    // Another buyer's topic is refused, and so are wildcards, as "#" and "chat/+" would both cover
    // chat/1002.
    for (const topic of ['chat/1002', '#', 'chat/+'])
      await expect(client.subscribeAsync(topic)).rejects.toThrow('error')

    // The other buyer's message goes first, so a wrong delivery would show up in the list next to
    // "1".
    await sandbox.push({ mobile: '13800000002', channel: 'chat', message: { recordContent: 'other' } })
    await sandbox.push({ mobile: '13800000001', channel: 'chat', message: { recordContent: '1' } })
    await expect.poll(() => received).toEqual(['chat/1001 1'])

    // The listener is set before the drop, otherwise the new connection could come before anyone
    // listens.
    const reconnected = new Promise(resolve => client.once('connect', resolve))
    await sandbox.dropConnections()
    // Pushed before the reconnection is awaited, so the broker may have to hold it until the
    // client is back.
    await sandbox.push({ mobile: '13800000001', channel: 'chat', message: { recordContent: '2' } })
    await reconnected
    await expect.poll(() => received).toEqual(['chat/1001 1', 'chat/1001 2'])
  })

  it('brings every message once, however many are under way', async () => {
    const client = await connect({ password: await tokenOf('13800000001') })
    const received: string[] = []
    client.on('message', (_topic, payload) => received.push(JSON.parse(String(payload)).recordContent))
    await client.subscribeAsync('chat/1001', { qos: 2 })

    const messages = ['1', '2', '3', '4', '5']
    const push = (recordContent: string) =>
      sandbox.push({ mobile: '13800000001', channel: 'chat', message: { recordContent } })
    // All five are pushed at once, so they can arrive in any order, and the comparison sorts a
    // copy.
    await Promise.all(messages.map(push))
    await expect.poll(() => received.toSorted()).toEqual(messages)

    const reconnected = new Promise(resolve => client.once('connect', resolve))
    await sandbox.dropConnections()
    await reconnected
    await push('6')
    // Anything delivered again after the reconnection would appear here as a duplicate beside "6".
    await expect.poll(() => received.toSorted()).toEqual([...messages, '6'])
  })
})

describe('a file', () => {
  const fetchPiece = async (path: string, range: string) => {
    const response = await fetch(sandbox.url + path, { headers: { range } })
    const body = Buffer.from(await response.arrayBuffer())
    return { status: response.status, sent: response.headers.get('content-range'), body }
  }

  // The last column holds the arguments for subarray. HTTP ranges include their end but subarray
  // doesn't, so bytes 0-1 become [0, 2]. The file has 35296 bytes, so the last 96 begin at 35200.
  // A start at 35296 lies past the final byte and gives 416 with an empty body, while an unknown
  // unit is ignored and the whole file comes with 200.
  it.each([
    ['bytes=0-1', 206, 'bytes 0-1/35296', [0, 2]],
    ['bytes=35200-99999', 206, 'bytes 35200-35295/35296', [35200]],
    ['bytes=35200-', 206, 'bytes 35200-35295/35296', [35200]],
    ['bytes=-96', 206, 'bytes 35200-35295/35296', [35200]],
    ['bytes=35296-', 416, 'bytes */35296', [0, 0]],
    ['lines=1-2', 200, null, []],
  ])('of which %s are asked for comes with HTTP %i', async (range, status, sent, piece) => {
    // The path is relative to the working directory, so the tests must run from the folder that
    // contains sandbox.
    const whole = await readFile('sandbox/media/drill.mp4')
    expect(await fetchPiece('/media/drill.mp4', range)).toEqual({
      status,
      sent,
      body: whole.subarray(...piece),
    })
  })

  it('that was uploaded comes in pieces, too', async () => {
    const { url } = (await (await upload('video/mp4', 2000)).json()).data
    // Of 2000 bytes, those from 1990 on are the last ten.
    expect(await fetchPiece(url, 'bytes=1990-')).toMatchObject({ status: 206, sent: 'bytes 1990-1999/2000' })
  })
})

it('keeps a body from bringing a prototype, and addresses from leaving their folder', async () => {
  // JSON.parse creates a real property named __proto__, whereas an object literal would set the
  // prototype and JSON.stringify would then leave it out of the request.
  const body = JSON.parse('{"log":{"__proto__":{"admin":true}}}')
  await ask('POST', '/community/v1/app/logs/hotfix', { body })
  expect(JSON.stringify(await sandbox.reports())).not.toContain('admin')

  const serving = await startSandbox({ serve: 'public' })
  // Fetch resolves a plain "../" before sending, but a slash written as %2f reaches the server and
  // is decoded there.
  for (const path of ['/..%2fpackage.json', '/%2e%2e/package.json', '/static/..%2f..%2fpackage.json']) {
    expect(await (await fetch(serving.url + path)).text()).not.toContain('maruvex')
  }
  // A lone percent sign can't be decoded and must give 400 instead of an exception that goes
  // uncaught.
  expect((await fetch(`${serving.url}/%`)).status).toBe(400)
  expect((await fetch(`${serving.url}/pages/module/me`)).status).toBe(404)
  // The shared hook closes only the shared sandbox, so this second one is closed here.
  await serving.close()
})

it('names the key of a call that it has no answer to, and answers no endpoint twice', () => {
  // Answers are found by the identity of the route object, so a route made here has none, whatever
  // its key.
  const notAnswered: Route = { method: 'GET', url: '/new', auth: false, keys: ['vip.rule'] }
  // The call is wrapped in a function so that expect can catch what it throws.
  expect(() => answerOf(notAnswered)({} as Call)).toThrow('vip.rule')

  // Keys of the same endpoint lead to one Route object, so two answers for it would make the set
  // smaller than the list. Two keys without a route would also collide, as undefined.
  const routes = Object.values(areas)
    .flatMap(Object.keys)
    .map(key => routeOf(key))
  expect(new Set(routes).size).toBe(routes.length)
})
