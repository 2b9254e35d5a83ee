import { record, text } from '../../../core/records';

/** A procedure, and the list of codes in which it was found. */
export class ProcedureCode extends record({ code: text, description: text, schema: text }) {}
