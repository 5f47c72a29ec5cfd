import { expect, test } from 'vitest'
import { fetchLostPictures, watchPictures } from './lostPictures'

test('a picture that has failed is asked for again, some times, while it is in use', () => {
  watchPictures()
  const pictures = [new Image(), new Image()]
  document.body.append(...pictures)
  const asked = pictures.map(() => 0)
  pictures.forEach((picture, index) => {
    picture.setAttribute('src', '/screw.png')
    Object.defineProperty(picture, 'src', {
      set() {
        asked[index]++
      },
    })
  })
  const fail = () => pictures.forEach(picture => picture.dispatchEvent(new Event('error')))

  fetchLostPictures()
  expect(asked).toEqual([0, 0])
  fail()
  window.dispatchEvent(new Event('online'))
  expect(asked).toEqual([1, 1])
  fetchLostPictures()
  expect(asked).toEqual([1, 1])

  pictures[1].remove()
  for (let count = 0; count < 10; count++) {
    fail()
    fetchLostPictures()
  }
  expect(asked).toEqual([5, 1])
})
