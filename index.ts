import { registerRootComponent } from 'expo'
import { KvoApp } from '@/app/KvoApp'
import { start } from '@/app/start'

start()
registerRootComponent(KvoApp)
