import { registerRootComponent } from 'expo'
import { KvoApp } from '@/app/KvoApp'

registerRootComponent(KvoApp)
