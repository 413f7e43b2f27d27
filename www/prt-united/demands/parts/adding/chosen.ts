import { toast } from '@mall/dialogs/toast'
import { useDemandStore } from '../../store'

/** Whether the demand has a part of this name already. */
export const isChosen = (name: string) =>
  useDemandStore().partsAdded.some(({ itemName }) => itemName === name)

/** Pages that offer parts mark the chosen ones; a tap on such a one doesn't take it back. */
export const tellThatItIsChosen = () =>
  toast('请勿重复添加！取消添加请到“已选配件”中删除', { duration: 2500 })
