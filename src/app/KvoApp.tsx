import { StrictMode } from 'react'
import { Provider } from 'react-redux'
import { DatoClientProvider } from '@/services/dato'
import { appStore } from '@/store/store'
import { App } from './App'

export const KvoApp = () => (
  <StrictMode>
    <DatoClientProvider>
      <Provider store={appStore}>
        <App />
      </Provider>
    </DatoClientProvider>
  </StrictMode>
)
