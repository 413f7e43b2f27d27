/**
 * For scripts of which nearly all runs at the start. Web views that know this hint compile them while
 * they are read, beside the page; a function at a time, when it is called, takes longer.
 */
export const compileAtOnce = '//# allFunctionsCalledOnLoad'
