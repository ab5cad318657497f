export type Mail = { to: string; subject?: string }

export type MailComposer = {
  /** Opens a new mail for the shopper to write and send. Rejects when the device has no mail program. */
  compose(mail: Mail): Promise<void>
}

export const mailAddress = ({ to, subject }: Mail) =>
  `mailto:${to}${subject ? `?subject=${encodeURIComponent(subject)}` : ''}`
