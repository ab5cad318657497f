import { AppFrame } from '@test/render'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Alert, Platform } from 'react-native'
import { TitledPage } from './TitledPage'

const phone = { download: jest.fn(async () => 1), write: jest.fn(async () => undefined) }
Object.assign(globalThis.expo.modules, { PageFiles: phone })
jest.mock('expo-image-picker', () => ({
  requestMediaLibraryPermissionsAsync: async () => ({ granted: false, canAskAgain: false }),
}))

const alert = jest.spyOn(Alert, 'alert').mockImplementation()
const shown = () => alert.mock.calls.map(([title, message]) => `${title} ${message}`)
const press = (text: string) =>
  act(async () => void alert.mock.lastCall?.[2]?.find((button) => button.text === text)?.onPress?.())

/** As the web view tells of it on Android. */
async function tell(url: string, told?: object) {
  alert.mockClear()
  await render(
    <AppFrame>
      <TitledPage bar={{}} source={{ uri: 'https://pay.test' }} />
    </AppFrame>,
  )
  const [view] = screen.container.queryAll(({ props }) => 'onShouldStartLoadWithRequest' in props)
  await fireEvent(view!, 'message', { nativeEvent: { data: JSON.stringify(told) ?? '', url } })
}

const label = { name: 'label.pdf', type: 'application/pdf', userAgent: 'Phone' }
test.each([
  {
    file: 'that it has sent',
    told: { url: 'https://pay.test/label' },
    answer: 'label.pdf You will find it in your phone’s downloads.',
    downloads: [['https://pay.test/label', 'label.pdf', 'application/pdf', 'Phone']],
  },
  {
    file: 'that it has made',
    told: { content: 'JVBERi0=' },
    answer: 'label.pdf You will find it in your phone’s downloads.',
    writes: [['label.pdf', 'application/pdf', 'JVBERi0=']],
  },
  {
    file: 'that nobody else can read',
    told: { content: null },
    answer: 'label.pdf This file can’t be saved.',
  },
  {
    file: 'on a phone that does not allow it',
    version: 28,
    told: { content: 'JVBERi0=' },
    answer: 'Corvane You need to allow storage access for this app in Settings.',
  },
])(
  'the shopper is asked about a page’s file $file, and told what became of it',
  async ({ told, version = 36, ...expected }) => {
    const { answer, downloads = [], writes = [] } = expected
    jest.clearAllMocks()
    Object.defineProperty(Platform, 'Version', { value: version, configurable: true })
    await tell('phone:file', { ...label, ...told })
    expect([phone.download.mock.calls, phone.write.mock.calls]).toEqual([[], []])
    await press('Save')
    expect(shown()).toEqual(['Save this file? label.pdf', answer])
    expect([phone.download.mock.calls, phone.write.mock.calls]).toEqual([downloads, writes])
  },
)

test('who does not allow the camera that a page asks for is shown where that can be changed', async () => {
  await tell('phone:camera')
  expect(shown()).toEqual(['Corvane You need to allow camera access for this app in Settings.'])
})
