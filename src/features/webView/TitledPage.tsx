import { useNavigation } from '@react-navigation/native'
import { type ReactElement, useLayoutEffect, useState } from 'react'
import { NotFoundComponent } from '@/components/NotFound'
import { Text, type TextProps } from '@/components/Text'
import { TopBar, type TopBarProps } from '@/components/TopBar'
import { Config } from '@/config'
import { useAppSize } from '@/platform/appSize'
import { isAllowedOrigin, parsePageAddress, type WebPageProps, type WebPageSource } from '@/platform/webPage'
import { isIOS } from '@/utils/platform'
import { EmbeddedPage } from './EmbeddedPage'
import { usePhoneRequests } from './usePhoneRequests'

type Props = Omit<WebPageProps, 'source'> & {
  /** Without one of its own the page stands below the header of the navigation, which then shows this title. */
  bar?: TopBarProps
  title?: string
  source?: WebPageSource
  /** The app's own settings name the source: the title holds for all of its site. */
  isOwnSite?: boolean
  /** In place of a page that has no source yet */
  standIn?: ReactElement
}

/** Anybody can have a host that begins with the shop's: its end tells whose it is. */
const kCutAtStart: TextProps = {
  ellipsizeMode: 'head',
  style: { writingDirection: isIOS ? undefined : 'rtl' }, // by which a browser cuts there
}

/** A number at its beginning would jump to the end of a line that is written from the right, but for this mark. */
const shownHost = (address: string) => parsePageAddress(address)?.host.replace(/^(?=\d)/, '\u200E')

/**
 * A web page below its bar. Sellers, editors and senders of links choose pages too, and theirs could pass for the
 * shop's below a title of the app: all but the shop's own and the returns portal's stand below their host.
 */
export function TitledPage({ bar, title, source, isOwnSite, standIn, onStateChange, ...page }: Props) {
  const [address, setAddress] = useState<string>()
  const phoneRequests = usePhoneRequests()
  if (!source) {
    return (
      <>
        {bar && <TopBar {...bar} {...(!standIn && { title: undefined, titleTx: 'notFound.title' })} />}
        {standIn ?? <NotFoundComponent hasOwnTopBar={bar !== undefined} />}
      </>
    )
  }
  const shown = address ?? source.uri
  const ownOrigins = isOwnSite ? [...Config.webView.ownOrigins, source.uri] : Config.webView.ownOrigins
  const host = isAllowedOrigin(shown, ownOrigins) ? undefined : shownHost(shown)
  return (
    <>
      {bar ? (
        <TopBar {...bar} {...(host && { title: host, titleTx: undefined, titleTextProps: kCutAtStart })} />
      ) : (
        <HeaderTitle title={title} host={host} />
      )}
      <EmbeddedPage
        {...phoneRequests}
        source={source}
        onStateChange={(state) => {
          // A blank page is still that of the one before.
          if (parsePageAddress(state.url)) setAddress(state.url)
          onStateChange?.(state)
        }}
        {...page}
      />
    </>
  )
}

/** On either side of the header's title (points): a phone gives it no bounds of its own */
const kHeaderSide = 64

function HeaderTitle({ title, host }: { title?: string; host?: string }) {
  const navigation = useNavigation()
  useLayoutEffect(() => {
    const headerTitle = host ? () => <HeaderHost host={host} /> : title
    navigation.setOptions({ title: host ?? title, headerTitle })
  }, [navigation, title, host])
  return null
}

function HeaderHost({ host }: { host: string }) {
  const { width } = useAppSize()
  return (
    <Text
      type="subtitle"
      numberOfLines={1}
      accessibilityRole="header"
      text={host}
      {...kCutAtStart}
      style={[kCutAtStart.style, { maxWidth: width - 2 * kHeaderSide }]}
    />
  )
}
