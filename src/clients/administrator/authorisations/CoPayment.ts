import { anything, record, text } from '../../../core/records';

/** The member's share of the cost of a treatment. Amount and percentage are shown as they come. */
export class CoPayment extends record({ type: text, amount: anything, percentage: anything }) {}
