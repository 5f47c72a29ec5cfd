import { onBeforeUnmount, onMounted, type ComponentPublicInstance, type Ref } from 'vue'

/**
 * Keeps the room of a text area that grows with its text. The kit makes it low for a moment whenever it measures it, as
 * when the user leaves it: the page would jump up, and the tap on the button below miss.
 */
export function useSteadyHeight(field: Ref<ComponentPublicInstance | null>) {
  const observer = new ResizeObserver(([{ target }]) => {
    target.parentElement!.style.minHeight = `${(target as HTMLElement).offsetHeight}px`
  })
  onMounted(() => {
    const area = field.value?.$el.querySelector('textarea')
    if (area) observer.observe(area)
  })
  onBeforeUnmount(() => observer.disconnect())
}
