import { Config } from '@/config'
import { photoUriToBase64, scaleDimensions, scaleToContainer, specifyImageUriSize } from './imageSize'

const kPictures = 'https://cdn.test/v1.2'

test.each([
  ['shirt.jpg?v=3', { width: 335 }, 'shirt_335x.jpg?v=3'],
  ['shirt.jpg?v=1.2', { height: 200 }, 'shirt_x200.jpg?v=1.2'],
  ['shirt_100x100.jpg', { width: 500 }, 'shirt_500x.jpg'],
  ['shirt.jpg', { width: 0, height: 120 }, 'shirt_0x120.jpg'],
  ['shirt.jpg', { width: 0 }, 'shirt.jpg'],
  ['shirt', { width: 335 }, 'shirt'],
])('%s at %j is %s', (name, size, rendition) => {
  expect(specifyImageUriSize(`${kPictures}/${name}`, size)).toBe(`${kPictures}/${rendition}`)
})

test('a size is fitted into a box, and grows only when told to', () => {
  expect(scaleToContainer({ width: 2000, height: 1000 }, { width: 500 })).toEqual({ width: 500, height: 250 })
  const [small, box] = [
    { width: 100, height: 50 },
    { width: 500, height: 500 },
  ]
  expect(scaleToContainer(small, box)).toEqual(small)
  expect(scaleToContainer(small, box, true)).toEqual({ width: 500, height: 250 })
  expect(scaleDimensions({ width: 15, height: 9 }, 1.5)).toEqual({ width: 23, height: 14 })
})

test('a picture that is not there is no photo to search with', async () => {
  await expect(photoUriToBase64(`${Config.cdnUrl}/none/at-all.jpg`, 100)).rejects.toThrow(
    '[photoUriToBase64]: Request failed with status code 404',
  )
})
