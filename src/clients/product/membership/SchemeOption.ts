import { nested, record, required, text, whole } from '../../../core/records';

class PlanDetails extends record({ code: text, name: text, shortName: text, schemeCode: text }) {}

/** The member's plan. */
export class SchemeOption extends record({ planDetails: required(nested(PlanDetails)), timestamp: whole }) {}
