import { colors, typography } from '@/theme'
import { copyText } from '../clipboard'
import { recordCall } from '../recorder'
import type { Share } from './types'

const kNoticeTime = 3000

/** Where the system has no share sheet, or will not open it, the link goes to the clipboard. */
export const share: Share = async ({ title, url }) => {
  await recordCall('device', 'share', { title, url, message: url })
  if (await openSystemSheet({ title, url })) return
  try {
    await copyText(url)
    showNotice('Link copied')
  } catch (error) {
    showNotice('The link could not be copied')
    throw error
  }
}

async function openSystemSheet(content: ShareData) {
  if (!navigator.share) return false
  return navigator.share(content).then(
    () => true,
    (error: Error) => error.name === 'AbortError', // closed by the shopper
  )
}

/** What a phone shows by itself when something was copied. */
function showNotice(text: string) {
  const notice = document.createElement('div')
  notice.role = 'status'
  notice.textContent = text
  Object.assign(notice.style, {
    position: 'fixed',
    left: '50%',
    bottom: '112px',
    zIndex: '10000',
    transform: 'translateX(-50%)',
    padding: '10px 16px',
    borderRadius: '4px',
    font: `${typography.bodySmMedium.fontSize}px ${typography.bodySmMedium.fontFamily}`,
    whiteSpace: 'nowrap',
    color: colors.systemBackgroundPrimary,
    background: colors.textPrimary,
    pointerEvents: 'none',
  })
  document.body.append(notice)
  setTimeout(() => notice.remove(), kNoticeTime)
}
