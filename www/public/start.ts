import './globals'

const { ovSdk } = window
const prehot = ovSdk.isSupportPrehot()
console.log('=Prehot support=', prehot)

if (prehot) {
  window.addEventListener('ovDataReceiver', (event) => {
    console.log('=[OV Prehot]event ovDataReceiver dispatched=')
    ovSdk.processPrehot(event as Event & { data?: string })
  })
  window.onload = () => {
    console.log('=[OV Prehot]enter onload=')
    void ovSdk.callNative('onH5Load')
  }
} else {
  void ovSdk.getIntentData()
}
