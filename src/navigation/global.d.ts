import type { ParamListBase } from '@react-navigation/native'

declare global {
  namespace ReactNavigation {
    // Routes are opened by name or path, whose parameters each screen checks for itself.
    interface RootParamList extends ParamListBase {}
  }
}
