import { render, screen } from '@testing-library/react-native'
// biome-ignore lint/style/noRestrictedImports: the test plays a phone with large text
import { Dimensions, StyleSheet } from 'react-native'
import { findPicture, payVendors } from '@/theme'
import { Icon, IconSize } from '.'

jest.spyOn(Dimensions, 'get').mockReturnValue({ width: 390, height: 844, scale: 2, fontScale: 1.5 })

test.each([
  ['the size of its file, grown with the text', {}, { width: 36, height: 36 }],
  ['the height of a preset before a given one', { sizePreset: IconSize.small, size: 40 }, { height: 8 }],
  ['no height of 0', { size: 0 }, { width: 36, height: 36 }],
])('an icon takes %s', async (_, props, size) => {
  await render(<Icon icon="arrowBack" testID="icon" {...props} />)
  const [image] = screen.getByTestId('icon').children
  expect(typeof image === 'object' && StyleSheet.flatten(image.props.style)).toEqual(size)
})

test('a picture named by data is found by its own key alone', () => {
  expect(findPicture(payVendors, 'americanexpress')).toBe(payVendors.americanexpress)
  expect(findPicture(payVendors, 'constructor')).toBeUndefined()
})
