import '@/device/start'
import 'expo-router/entry'
