import { createApp } from 'vue'
import { createPinia } from 'pinia'
import { remScale } from '@mall/remScale'
import { loadKitIconFont } from '@shared/kitIconFont'
import '@shared/theme.css'
import MallGallery from './MallGallery.vue'

remScale()
createApp(MallGallery).use(createPinia()).mount('#app')
void loadKitIconFont()
