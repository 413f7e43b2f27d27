import 'vant/es/toast/style'

export { showFailToast } from 'vant'
