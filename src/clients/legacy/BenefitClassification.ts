import { record, text } from '../../core/records';

/** The scheme's description of one benefit. */
export class BenefitClassification extends record({
  id: text,
  /** The administrator's name for the benefit. */
  benefit: text,
  classification: text,
  displayName: text,
  details: text,
  url: text,
  unit: text,
  status: text,
  /** Null when every plan has the benefit. */
  plan: text,
  schemeCode: text,
}) {}

/** By the administrator's name for the benefit. */
export type Classification = ReadonlyMap<string | null, BenefitClassification>;

/** The descriptions for members of this plan. If there are two rows for a benefit, the later one counts. */
export const classificationFor = (plan: string | null, rows: readonly BenefitClassification[]): Classification =>
  new Map(rows.filter((row) => row.plan === null || row.plan === plan).map((row) => [row.benefit, row]));
