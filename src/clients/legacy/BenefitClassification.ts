import { record, text } from '../../core/records';

/** What the scheme says of one benefit. */
export class BenefitClassification extends record({
  id: text,
  /** The name under which the administrator knows the benefit. */
  benefit: text,
  classification: text,
  displayName: text,
  details: text,
  url: text,
  unit: text,
  status: text,
  /** Null where every plan has the benefit. */
  plan: text,
  schemeCode: text,
}) {}

/** By the administrator's name of the benefit. */
export type Classification = ReadonlyMap<string | null, BenefitClassification>;

/** What holds for members of this plan; of two rows for one benefit the later one. */
export const classificationFor = (plan: string | null, rows: readonly BenefitClassification[]): Classification =>
  new Map(rows.filter((row) => row.plan === null || row.plan === plan).map((row) => [row.benefit, row]));
