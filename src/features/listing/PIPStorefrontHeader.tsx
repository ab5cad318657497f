import { View } from 'react-native'
import { Ghost, GhostChild } from '@/components/Ghost'
import { OverlayGradient } from '@/components/OverlayGradient'
import { useBrandFavorites } from '@/features/favorites/useBrandFavorites'
import { FavoriteIndicator, FavoriteIndicatorSize } from '@/features/product/tile/FavoriteIndicator'
import { translate } from '@/i18n'
import { Photo } from '@/platform/photo'
import { typography } from '@/theme/typography'
import { FavoriteSourceLocation, type StorefrontHeader } from '@/types'
import { getScaledHeight } from '@/utils/imageSize'
import { CollapsibleText } from './CollapsibleText'
import { $pipStorefrontHeader, kBannerHeight, kLogoWidth } from './headerStyles'
import { PIPBrandDealCarousel } from './PIPBrandDealCarousel'

type Props = { header?: StorefrontHeader | null; loading?: boolean }

/** How a brand presents itself above its products. */
export function PIPStorefrontHeader({ header, loading }: Props) {
  if (loading) return <StorefrontGhost />
  if (!header) return null
  const { announcements, brandId, brandLogo, description, gradientStyle, image } = header
  const logoHeight = getScaledHeight(brandLogo, kLogoWidth)
  return (
    <View>
      <View style={$pipStorefrontHeader.banner}>
        <Photo uri={image.uri} style={$pipStorefrontHeader.bannerImage} />
        <OverlayGradient start={gradientStyle} />
        <Photo
          uri={brandLogo.uri}
          alt={brandId}
          contentFit="contain"
          fadeDuration={10}
          style={[$pipStorefrontHeader.logo, { height: logoHeight }]}
        />
      </View>
      {description ? <CollapsibleText text={description} style={$pipStorefrontHeader.description} /> : null}
      {brandId.trim() ? <BrandHeart name={brandId.trim()} /> : null}
      {announcements.length > 0 && <PIPBrandDealCarousel data={announcements} />}
    </View>
  )
}

/** As high as the usual header, with a long description and announcements: the products below stay in place. */
const StorefrontGhost = () => (
  <Ghost>
    <GhostChild width="100%" height={kBannerHeight} />
    <View style={$pipStorefrontHeader.description}>
      <GhostChild width="100%" height={3 * typography.bodySm.lineHeight} />
    </View>
    <View style={$pipStorefrontHeader.deals}>
      <GhostChild width="100%" height={$pipStorefrontHeader.deal.minHeight} />
    </View>
  </Ghost>
)

function BrandHeart({ name }: { name: string }) {
  const brand = { id: name.toLowerCase(), title: name }
  const { hasInFavorites, addToFavorites, removeFromFavorites } = useBrandFavorites(
    FavoriteSourceLocation.Storefront,
    brand,
  )
  const label = hasInFavorites ? 'a11y.brand.favorites.remove' : 'a11y.brand.favorites.add'
  return (
    <FavoriteIndicator
      sizeType={FavoriteIndicatorSize.pdp}
      isFavorite={hasInFavorites}
      onAdd={addToFavorites}
      onRemove={removeFromFavorites}
      accessibilityLabel={translate(label, { title: name })}
      containerStyle={$pipStorefrontHeader.favorite}
    />
  )
}
