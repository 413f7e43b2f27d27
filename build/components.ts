import { VantResolver } from '@vant/auto-import-resolver'
import icons from 'unplugin-icons/rspack'
import components from 'unplugin-vue-components/rspack'

/**
 * Brings in the control kit's parts and our own components by their tags. `dts` names the file
 * that tells the type checker of them, so that a wrong property in a template is a type error.
 */
export const componentsByTag = (dirs: string[], dts: string | false) =>
  components({ dirs: ['www/shared/components', ...dirs], dts, resolvers: [VantResolver()] })

/** `import Car from '~icons/icon-park-outline/car'` gives an icon of the set as a component. */
export const iconsByName = () => icons({ compiler: 'vue3', scale: 1 })
