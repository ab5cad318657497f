import { Link, type LinkProps } from '@/components'
import type { TxKey } from '@/i18n'

type Props = Pick<LinkProps, 'type'> & { tx: TxKey; onPress: () => void }

/** Underlined words that stand by themselves. */
export const TextAction = ({ tx, type = 'body', onPress }: Props) => (
  <Link underline type={type} titleTx={tx} onPress={() => onPress()} />
)
