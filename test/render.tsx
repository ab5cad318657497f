import { NavigationContainer, type NavigationContainerRef } from '@react-navigation/native'
import { type ReactNode, type Ref, useState } from 'react'
import { Provider } from 'react-redux'
import { DatoClientProvider } from '@/services/dato'
import { type appStore, setupStore } from '@/store/store'

type Props = {
  children: ReactNode
  store?: typeof appStore
  navigation?: Ref<NavigationContainerRef<any>>
}

/** What the app's root puts around every screen: the store, the CMS and the navigation. */
export function AppFrame({ children, store, navigation }: Props) {
  const [own] = useState(() => store ?? setupStore())
  return (
    <Provider store={own}>
      <DatoClientProvider>
        <NavigationContainer ref={navigation}>{children}</NavigationContainer>
      </DatoClientProvider>
    </Provider>
  )
}
