import { Text } from 'react-native'
import { Config } from '@/app/config'

export const KvoApp = () => <Text>{Config.envName}</Text>
