import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { ArrowBannerCTA } from '@/components'
import { translate } from '@/i18n'
import { type DatoQueryResult, useBrandsScreen, useDesignersScreen } from '@/services/dato'
import { spacing } from '@/theme'
import type { BrandCardItem } from '@/types'
import { BrandsGrid } from './BrandsGrid'

type Props = { onViewAllPress: () => void }

const featured = ({ value, loading, error, refetch }: DatoQueryResult<BrandCardItem[]>) => ({
  title: translate('common.featured'),
  brandCards: value ?? [],
  loading,
  onRetry: error ? refetch : undefined,
})

export function BrandsTab({ onViewAllPress }: Props) {
  const brands = useBrandsScreen()
  return (
    <BrandsGrid
      {...featured(brands)}
      onViewAll={onViewAllPress}
      FooterComponent={
        <ArrowBannerCTA
          title={translate('brandsTab.CTAStoresTitle')}
          subtitle={translate('brandsTab.CTAStoresSubtitle')}
          titleType="bodySemiBold"
          onPress={onViewAllPress}
          style={$subtab.banner}
        />
      }
    />
  )
}

/** Asks for its cards at once, but draws them and loads their pictures only when the shopper comes. */
export function DesignersTab({ isShown, onViewAllPress }: Props & { isShown: boolean }) {
  const designers = useDesignersScreen()
  const [wasShown, setWasShown] = useState(isShown)
  if (isShown && !wasShown) setWasShown(true)
  return (
    wasShown && (
      <BrandsGrid
        {...featured(designers)}
        isDesigners
        onViewAll={onViewAllPress}
        FooterComponent={
          <ArrowBannerCTA
            title={translate('brandsTab.CTADesignersTitle')}
            onPress={onViewAllPress}
            style={$subtab.banner}
          />
        }
      />
    )
  )
}

const $subtab = StyleSheet.create({ banner: { marginTop: spacing.large, marginBottom: 40 } })
