import type { Picking, RequisitionLine } from './api'

/** Goods that are still to be taken out of stock, with what the user has entered for them. */
export interface Taking extends Omit<Picking, 'serviceOrderitemId'> {
  isTicked: boolean
}

export const remainingOf = ({ quantity = 0, requisitionedQuantity = 0 }: RequisitionLine) =>
  quantity - requisitionedQuantity

/** All that remains, unless the user has entered less. */
function quantityOf(line: RequisitionLine, known?: Taking) {
  const remaining = remainingOf(line)
  if (!known || known.requisitioningQuantity === remainingOf(known)) return remaining
  return Math.min(known.requisitioningQuantity, remaining)
}

/**
 * Lines come anew when a record is taken back: what has been entered for them stays. It doesn't when
 * more has been taken meanwhile, or it would be taken twice.
 */
export const takingsOf = (lines: RequisitionLine[], entered: Taking[] = []): Taking[] =>
  lines
    .filter((line) => remainingOf(line) > 0)
    .map((line) => {
      const known = entered.find(
        (one) => String(one.id) === String(line.id) && remainingOf(one) <= remainingOf(line),
      )
      return {
        isTicked: false,
        ...known,
        ...line,
        requisitioningQuantity: quantityOf(line, known),
      }
    })
