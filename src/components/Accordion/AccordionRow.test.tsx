/*
 * Presses the header button of a row and looks at what is on the screen before and after. The "+"
 * and "–" of the default mark tell a closed row from an open one.
 */
import { render, screen, userEvent } from '@testing-library/react-native'
import { Text } from '../Text'
import { AccordionRow } from '.'

test('content that is built on demand is there only while the row is open', async () => {
  const renderContent = jest.fn(() => <Text>By buying things.</Text>)
  await render(<AccordionRow title="How do I earn points?" renderContent={renderContent} />)
  // A closed row does not even call the function, so costly content costs nothing until the first
  // press.
  expect(renderContent).not.toHaveBeenCalled()
  expect(screen.getByText('+')).toBeOnTheScreen()

  await userEvent.press(screen.getByRole('button'))
  expect(screen.getByText('By buying things.')).toBeOnTheScreen()
  expect(screen.getByText('–')).toBeOnTheScreen()

  await userEvent.press(screen.getByRole('button'))
  expect(screen.queryByText('By buying things.')).toBeNull()
})

test('clipped content is hidden from screen readers until the row opens', async () => {
  await render(
    <AccordionRow title="Details">
      <Text>Silk</Text>
    </AccordionRow>,
  )
  // Children are mounted in a closed row too; the query finds nothing because it passes over
  // elements hidden from accessibility.
  expect(screen.queryByText('Silk')).toBeNull()
  await userEvent.press(screen.getByRole('button'))
  expect(screen.getByText('Silk')).toBeOnTheScreen()
})
