import { formatDivide, type Yuan } from '@saas/frame/utils/money'

/** Reports count in yuan: "1234.50", and "0.00" for what is missing. */
export const yuanText = (amount: Yuan | null | undefined) => formatDivide(amount, 1)
