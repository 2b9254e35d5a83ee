import { anything, record, text } from '../../../core/records';

/** What the member pays of a treatment. Amount and percentage are shown as they come. */
export class CoPayment extends record({ type: text, amount: anything, percentage: anything }) {}
