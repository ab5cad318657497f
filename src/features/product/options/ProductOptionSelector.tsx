import { use } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { ModalComponent } from '@/components/ModalComponent'
import { type ComponentProp, renderComponentProp } from '@/components/renderComponentProp'
import { TopBar } from '@/components/TopBar'
import { translate } from '@/i18n'
import { useAppSize } from '@/platform/appSize'
import { ProductOptionsContext } from '@/store/productOptions'
import { spacing } from '@/theme/layout'
import type { OptionValue, ProductOption, SelectedOption } from '@/types'
import { useLayoutState } from '@/utils/hooks'
import { OptionValueButton } from './OptionValueButton'
import { sortBySize } from './sizeOrder'

type Props = {
  title?: string
  /** Stays in view below the values. */
  FooterComponent?: ComponentProp
  /** Told 500 ms after the sheet has opened (true) or closed (false). */
  onModalAnimationFinished?: (opened: boolean) => void
}

/**
 * The sheet in which an option of the product view is chosen. When another option waits for its turn, its
 * sheet follows once this one has closed.
 */
export function ProductOptionSelector({ title, FooterComponent, onModalAnimationFinished }: Props) {
  const options = use(ProductOptionsContext)
  const { openSelector, closeOptionSelector, nextOptionModal } = options
  const window = useAppSize()
  const [{ height }, onLayout] = useLayoutState()

  const continueWithNext = (opened: boolean) => {
    if (!opened && nextOptionModal) {
      options.setOptionSelector(nextOptionModal)
      options.setNextOptionModal(undefined)
    }
    onModalAnimationFinished?.(opened)
  }
  return (
    <ModalComponent
      visible={openSelector !== undefined}
      // Not measured yet, it rises from where a half screen would.
      height={height || undefined}
      isMeasured
      withRoundCorners
      onRequestClose={closeOptionSelector}
      onModalAnimationFinished={continueWithNext}
    >
      {openSelector && (
        // On its way down the sheet stays as it was, whatever the page learns meanwhile.
        <ProductOptionsContext value={options}>
          <View style={{ maxHeight: (window.height * 2) / 3 }} onLayout={onLayout}>
            <TopBar
              title={
                title ??
                translate('pdp.optionPicker.selectOption', {
                  name: openSelector.name || translate('pdp.optionPicker.option'),
                })
              }
              titleTextProps={{ numberOfLines: 2 }}
              onPressLeftIcon={closeOptionSelector}
              withGrabber
              withSeparator
            />
            <Values
              option={openSelector}
              chosen={options.selectedOptions[openSelector.id]?.value}
              isBusy={options.isBuying}
              isAvailable={(value) => options.getOptionAvailability(openSelector.id, value)}
              onChange={options.setOption}
            />
            {renderComponentProp(FooterComponent)}
          </View>
        </ProductOptionsContext>
      )}
    </ModalComponent>
  )
}

type ValuesProps = {
  option: ProductOption
  chosen?: string
  isBusy: boolean
  isAvailable: (value: OptionValue) => boolean
  onChange: (choice: SelectedOption) => void
}

const Values = ({ option, chosen, isBusy, isAvailable, onChange }: ValuesProps) => (
  <ScrollView style={$optionSheet.scroll} contentContainerStyle={$optionSheet.values}>
    {sortBySize(option.values).map((value) => (
      <OptionValueButton
        key={value.value}
        name={value.name}
        isSelected={!!chosen && chosen === value.value}
        isBusy={isBusy}
        isAvailable={isAvailable(value)}
        onPress={() => onChange({ name: option.id, value: value.value })}
      />
    ))}
  </ScrollView>
)

const $optionSheet = StyleSheet.create({
  scroll: { flexGrow: 0, flexShrink: 1 },
  values: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: spacing.extraSmall,
    paddingHorizontal: spacing.medium,
    paddingVertical: spacing.large,
  },
})
