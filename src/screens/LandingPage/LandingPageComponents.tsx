import type { ComponentType } from 'react'
import { StyleSheet, type ViewProps } from 'react-native'
import { useTitleUpdater } from '@/navigation'
import type { LandingBlock, LandingPageContent } from '@/types'
import { FailureBoundary } from '@/utils/FailureBoundary'
import { kLandingBlockComponents } from './blocks'
import { LandingFooter } from './LandingFooter'
import { LandingHeader } from './LandingHeader'

export function LandingPageComponents({ landingData }: { landingData: LandingPageContent }) {
  const { title = '', header, blocks, footer } = landingData
  useTitleUpdater(title)
  return (
    <>
      <LandingHeader key={header.saleEndDate?.getTime()} {...header} />
      {blocks.map((block, position) => (
        <FailureBoundary key={`${block.componentId}-${position}`}>
          <Block {...block} />
        </FailureBoundary>
      ))}
      <LandingFooter {...footer} style={$landingPage.block} />
    </>
  )
}

function Block({ componentId, props }: LandingBlock) {
  // The registry's own type sees to it that each kind gets its properties.
  const Component = kLandingBlockComponents[componentId] as ComponentType<Pick<ViewProps, 'style'>>
  return <Component {...props} style={$landingPage.block} />
}

const $landingPage = StyleSheet.create({ block: { marginTop: 40 } })
