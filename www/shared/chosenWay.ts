import { confirmed } from './confirmed'

/** A question whose buttons both lead on. Who closes it otherwise goes neither way. */
export async function chosenWay(question: Parameters<typeof confirmed>[0]) {
  let way: 'confirm' | 'cancel' | undefined
  await confirmed({
    ...question,
    // The phone's back would count as "取消".
    keyboardEnabled: false,
    callback: (action) => {
      way = action
    },
  })
  return way
}
