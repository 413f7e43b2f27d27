/** For the app. A refused request is no fault of the page: `http` has told and reported it. */
export function viewFault(failure: unknown) {
  if (failure instanceof Error) console.error(failure)
}
