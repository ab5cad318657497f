/*
 * Puts an HTML body into a modal sheet with a translated title. It keeps no state: the parent owns
 * visible and has to clear it when onRequestClose fires.
 */
import type { StyleProp, TextStyle } from 'react-native'
import { HTMLText } from '@/components/HTMLText'
import { ModalComponent } from '@/components/ModalComponent'
import { $bonusPotentialTooltip } from './styles'

type Props = { body: string; visible: boolean; onRequestClose: () => void; style?: StyleProp<TextStyle> }

export const BonusPotentialTooltip = ({ body, visible, onRequestClose, style }: Props) => (
  <ModalComponent
    visible={visible}
    onRequestClose={onRequestClose}
    topBarTitleTx="screenTitles.info"
    withRoundCorners
  >
    <HTMLText center type="bodySm" body={body} style={[$bonusPotentialTooltip.body, style]} />
  </ModalComponent>
)
