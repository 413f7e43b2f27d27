import { createApp } from 'vue'
import { createPinia } from 'pinia'
import { remScale } from '@mall/remScale'
import { loadKitIconFont } from '@shared/kitIconFont'
import '@shared/kitPopups'
import '@shared/theme.css'
import GoodsPage from './GoodsPage.vue'
import MallGallery from './MallGallery.vue'

remScale()
createApp(location.search === '?goods' ? GoodsPage : MallGallery)
  .use(createPinia())
  .mount('#app')
void loadKitIconFont()
