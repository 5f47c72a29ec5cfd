/*
 * Builds the page of switches once, as the module loads, with a form for each switch and a field
 * for each entry of its example. The script in the page gathers the fields that aren't empty,
 * posts them as JSON to the form's address and writes the reply below the button. A field's kind
 * travels in its markup: data-json tells the script to parse the text before it is sent.
 */
import { switches } from './switches'

/**
 * Replaces each sign by its number, so that < becomes &#60;. Single quotes stay as they are, so
 * attributes filled with this must stand in double quotes.
 */
const escape = (text: string) => text.replace(/[&<>"]/g, sign => `&#${sign.charCodeAt(0)};`)

/**
 * Choices come first: where a field has them, it becomes a list with the example selected,
 * whatever the example's type.
 */
function fieldOf(name: string, value: unknown, choices?: readonly string[]) {
  const options = choices?.map(choice => `<option${choice === value ? ' selected' : ''}>${escape(choice)}`)
  if (options) return `<label>${name} <select name="${name}">${options.join('')}</select></label>`
  // Text goes in as it is, so that 880501 given as text remains text. Other values are written as
  // JSON and parsed again on sending: a 5 returns as a number, a list as a list.
  return typeof value === 'string'
    ? `<label>${name} <input name="${name}" value="${escape(value)}"></label>`
    : `<label>${name} <input name="${name}" value="${escape(JSON.stringify(value))}" data-json></label>`
}

/**
 * The cast is needed because each switch types its choices by its own fields. A field without
 * choices gives undefined, and fieldOf then makes an input.
 */
const forms = Object.entries(switches).map(
  ([name, { about, example, choices }]) => `<form action="/sandbox/${name}">
    <h2>${name}</h2><p>${escape(about)}</p>
    ${Object.entries(example)
      .map(([field, value]) => fieldOf(field, value, (choices as Record<string, readonly string[]>)[field]))
      .join('')}
    <button>${name}</button><pre></pre></form>`,
)

/** The switches as forms, for people. Fields that are left empty aren't sent. */
export const switchPage = `<!doctype html><html lang="en"><meta charset="utf-8">
<meta name="viewport" content="width=device-width"><title>Sandbox</title>
<style>
  body { font: 16px/1.5 system-ui; max-width: 44rem; margin: 2rem auto; padding: 0 1rem }
  form { border-top: 1px solid #ccc; padding-bottom: 1rem }
  h2 { margin: 1rem 0 0; font-size: 1.1rem } p { margin: .2rem 0 .6rem }
  label { display: inline-block; margin: 0 1rem .6rem 0 } input, select { font: inherit }
  button { font: inherit; padding: .3rem 1rem } pre { white-space: pre-wrap; overflow-wrap: anywhere }
</style>
<h1>Sandbox</h1>${forms.join('')}
<script>
  // What isn't written as it should be, the sandbox itself refuses.
  const read = ({ value, dataset }) => {
    try {
      return 'json' in dataset ? JSON.parse(value) : value
    } catch {
      return value
    }
  }
  document.addEventListener('submit', async event => {
    event.preventDefault()
    const form = event.target
    const fields = [...form.querySelectorAll('input, select')]
      .filter(input => input.value)
      .map(input => [input.name, read(input)])
    const reply = await fetch(form.action, {
      method: 'POST',
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify(Object.fromEntries(fields)),
    })
    const result = await reply.json()
    const text = !reply.ok ? result.msg : typeof result === 'string' ? result : JSON.stringify(result, null, 2)
    form.querySelector('pre').textContent = result === null ? 'Done' : text
  })
</script></html>`
