import { switches } from './switches'

const escape = (text: string) => text.replace(/[&<>"]/g, sign => `&#${sign.charCodeAt(0)};`)

const field = ([name, value]: [string, unknown]) =>
  typeof value === 'string'
    ? `<label>${name} <input name="${name}" value="${escape(value)}"></label>`
    : `<label>${name} <input name="${name}" value="${escape(JSON.stringify(value))}" data-json></label>`

const forms = Object.entries(switches).map(
  ([name, { about, example }]) => `<form action="/sandbox/${name}">
    <h2>${name}</h2><p>${escape(about)}</p>${Object.entries(example).map(field).join('')}
    <button>${name}</button><pre></pre></form>`,
)

/** The switches as forms, for people. Fields that are left empty aren't sent. */
export const switchPage = `<!doctype html><html lang="en"><meta charset="utf-8">
<meta name="viewport" content="width=device-width"><title>Sandbox</title>
<style>
  body { font: 16px/1.5 system-ui; max-width: 44rem; margin: 2rem auto; padding: 0 1rem }
  form { border-top: 1px solid #ccc; padding-bottom: 1rem }
  h2 { margin: 1rem 0 0; font-size: 1.1rem } p { margin: .2rem 0 .6rem }
  label { display: inline-block; margin: 0 1rem .6rem 0 } input { font: inherit }
  button { font: inherit; padding: .3rem 1rem } pre { white-space: pre-wrap; overflow-wrap: anywhere }
</style>
<h1>Sandbox</h1>${forms.join('')}
<script>
  document.addEventListener('submit', async event => {
    event.preventDefault()
    const form = event.target
    const fields = [...form.querySelectorAll('input')]
      .filter(input => input.value)
      .map(input => [input.name, 'json' in input.dataset ? JSON.parse(input.value) : input.value])
    const reply = await fetch(form.action, {
      method: 'POST',
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify(Object.fromEntries(fields)),
    })
    const result = await reply.json()
    const text = typeof result === 'string' ? result : JSON.stringify(result, null, 2)
    form.querySelector('pre').textContent = result === null ? 'Done' : text
  })
</script></html>`
