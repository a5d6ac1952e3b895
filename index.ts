import '@/device/start'
import 'expo-router/entry'

import { handleBackgroundMessages } from '@/integrations/push/push'

handleBackgroundMessages()
