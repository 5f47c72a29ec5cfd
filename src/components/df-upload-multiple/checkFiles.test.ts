/*
 * Runs `checkFiles` on plain objects with a name and a size, which is all it reads of a file.
 */
import { expect, test } from 'vitest'
import { checkFiles } from './checkFiles'

const megabyte = 1024 * 1024
const photo = { name: 'photo.jpg', size: megabyte }
const atLimit = { name: 'limit.png', size: 2 * megabyte }
const tooLarge = { name: 'large.jpg', size: 2 * megabyte + 1 }
/**
 * Its capitals must not save it from the refused ending ".gif".
 */
const moving = { name: 'Cat.GIF', size: 10 }
/**
 * One byte above the usual limit, which a `maxSize` of 0 brings back; `tooLarge` fits below that
 * one.
 */
const huge = { name: 'huge.jpg', size: 10 * megabyte + 1 }

test.each([
  ['all fit', [photo, atLimit], { maxSize: 2 }, [photo, atLimit], undefined],
  ['only the large one is left out', [photo, tooLarge], { maxSize: 2 }, [photo], '文件最大:2M'],
  ['without a limit the usual one holds', [tooLarge, huge], { maxSize: 0 }, [tooLarge], '文件最大:10M'],
  ['a refused ending', [photo, moving], { disableExtensions: ['.gif'] }, [], '上传文件格式错误'],
  ['no ending is refused', [moving], {}, [moving], undefined],
])('%s', (_, files, limits, fitting, complaint) => {
  expect(checkFiles(files, limits)).toEqual({ fitting, complaint })
})
