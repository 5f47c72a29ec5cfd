import { median, milliseconds, type Measure } from './results'

/** Opens and closes a page a hundred times. */
export const measure: Measure = async openPhone => {
  const phone = await openPhone({ signedIn: false })
  await phone.see('其他登录方式')
  const openAndClose = async () => {
    const time = await phone.timeFromTap('其他登录方式', '账号密码登录')
    await phone.timeFromTap('返回', '其他登录方式')
    return time
  }
  for (let warmUp = 0; warmUp < 10; warmUp++) await openAndClose()

  const before = await phone.memory()
  const times = []
  for (let count = 0; count < 100; count++) times.push(await openAndClose())
  const growth = (await phone.memory()) - before
  await phone.close()
  return [
    {
      what: 'Opening a page whose code is loaded, median',
      measured: milliseconds(median(times)),
      goal: '100 ms',
    },
    {
      what: 'Memory after 100 pages opened and closed',
      measured: `${growth >= 0 ? '+' : ''}${growth.toFixed(2)} MB on ${before.toFixed(1)} MB`,
      goal: 'no growth to speak of',
    },
  ]
}
