import { shallowReactive } from 'vue'

/** A note at the top of the screen that stays while the system asks the user for something. */
export const explanation = shallowReactive({ title: '', text: '' })

export const showExplanation = (title: string, text: string) =>
  void Object.assign(explanation, { title, text })

export const hideExplanation = () => showExplanation('', '')
