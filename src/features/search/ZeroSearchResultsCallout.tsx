import { View } from 'react-native'
import { Announcement } from '@/components/Announcement'
import { InlineLink } from '@/components/InlineLink'
import { Text } from '@/components/Text'
import { Touchable } from '@/components/Touchable'
import { translate } from '@/i18n'
import { ScreenName } from '@/navigation/names'
import { useAppNavigation } from '@/navigation/useAppNavigation'
import { $search } from './styles'

type Props = { keyword: string; alternatives: string[] }

/** Says that a search found nothing, and offers other ones. */
export function ZeroSearchResultsCallout({ keyword, alternatives }: Props) {
  const [before, term, after] = [
    `${translate('zeroSearchResults.yourSearchFor')} `,
    `"${keyword}"`,
    ` ${translate('zeroSearchResults.didNotMatchAnyResults')}`,
  ]
  return (
    <View style={$search.callout}>
      <Announcement text={before + term + after} />
      <Text center style={$search.calloutText}>
        {before}
        <Text type="bodySemiBold" text={term} />
        {after}
      </Text>
      {alternatives.length ? <Alternatives titles={alternatives} /> : <SpellingHint />}
    </View>
  )
}

function Alternatives({ titles }: { titles: string[] }) {
  const { push } = useAppNavigation()
  return (
    <>
      <Text type="bodyMedium" center tx="zeroSearchResults.didYouMean" />
      {titles.map((title, index) => (
        <Touchable
          key={index}
          hitSlop={{ top: 8, bottom: 8 }}
          onPress={() => push(ScreenName.ProductIndex, { title, query: { keyword: title } })}
        >
          <Text center underline text={title} />
        </Touchable>
      ))}
    </>
  )
}

function SpellingHint() {
  const { open } = useAppNavigation()
  return (
    <Text type="bodySm" center style={$search.calloutText}>
      {`${translate('zeroSearchResults.checkSpelling')} `}
      <InlineLink
        type="bodySm"
        tx="zeroSearchResults.brandOrDesigner"
        onPress={() => open(ScreenName.Brands, { tab: 'brands' })}
      />
    </Text>
  )
}
