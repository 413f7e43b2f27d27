import { createApp } from 'vue'
import { createPinia } from 'pinia'
import { loadKitIconFont } from '@shared/kitIconFont'
import '@shared/theme.css'
import App from './App.vue'

createApp(App).use(createPinia()).mount('#app')
void loadKitIconFont()
