import { Text } from '@/components'

export const BulletTexts = ({ title, description }: { title: string; description: string }) => (
  <>
    <Text type="subtitle" center text={title} />
    <Text secondary center text={description} />
  </>
)
