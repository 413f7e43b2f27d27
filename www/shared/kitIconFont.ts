/** Fetches the control kit's icon font; called when the first page stands, not before. */
export const loadKitIconFont = () => import('vant/es/icon/index.css?font')
