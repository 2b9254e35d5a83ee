import { record, text } from '../../../core/records';

/** A diagnosis. */
export class ICD10Code extends record({ code: text, description: text }) {}
