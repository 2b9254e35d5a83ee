import type { DateRange } from '../../../core/days';
import type { DependantCode } from '../../../core/memberNumber';
import { needed } from '../../../core/records';
import type { Adjudication, Claims, Coding, Item, Resource } from './Claims';

/** One line of a claim. Amounts stay as they came. */
interface ClaimItem {
  lineItemName: string | null;
  lineItemCode: string | null;
  /** With or without a time. */
  treatmentDate: string | null;
  description: string | null;
  status: string | null;
  /** The benefits that paid for the line. */
  benefits: readonly (string | null)[];
  amountClaimed: unknown;
  /** The scheme's price for such a line. */
  tariff: unknown;
  vendorAmount: unknown;
  memberAmount: unknown;
}

export interface Claim {
  claimNumber: string | null;
  beneficiaryNumber: DependantCode | null;
  practiceNumber: string | null;
  providerName: string | null;
  /** At least one. */
  items: ClaimItem[];
}

/** The kind of a value is a part of its URL. */
const says = (address: string | null | undefined, what: string): boolean => needed(address, 'url').includes(what);

const firstOf = (codings: readonly Coding[] | null | undefined): Coding | undefined =>
  codings ? needed(codings[0], 'coding') : undefined;

const statusOf = ({ reason }: Adjudication): string | null =>
  reason?.coding?.find(({ system }) => says(system, 'claim#status'))?.code ?? null;

/** The scheme's decision about one item. */
function decisionOn(adjudications: readonly Adjudication[]) {
  let description: string | null = null;
  let status: string | null = null;
  const benefits: (string | null)[] = [];
  const amounts = new Map<string | null | undefined, unknown>();
  for (const adjudication of adjudications) {
    const { category, reason, amount } = adjudication;
    const coding = firstOf(category?.coding);
    if (coding?.system?.includes('claim#benefit')) {
      description = reason?.text ?? null;
      status = statusOf(adjudication) ?? status;
      benefits.push(category?.text ?? null);
    } else if (coding?.system?.includes('claim#amounts')) {
      description = reason?.text ?? description;
      // The status of a benefit takes precedence.
      status ??= statusOf(adjudication);
      amounts.set(coding.code, amount?.value);
    }
  }
  return { description, status, benefits, amounts };
}

const nothing: ClaimItem = {
  lineItemName: null,
  lineItemCode: null,
  treatmentDate: null,
  description: null,
  status: null,
  benefits: [],
  amountClaimed: null,
  tariff: null,
  vendorAmount: null,
  memberAmount: null,
};

/** Adds an item to a line. The item's values replace those of the line. */
function claimItem(line: ClaimItem, { extension, adjudication }: Item): ClaimItem {
  const extensionOf = (what: string) => extension?.find(({ url }) => says(url, what));
  const charged = firstOf(extensionOf('claim#chargeable-code')?.valueCodeableConcept?.coding);
  const { description, status, benefits, amounts } = decisionOn(adjudication ?? []);
  return {
    lineItemName: charged?.display ?? line.lineItemName,
    lineItemCode: charged?.code ?? line.lineItemCode,
    treatmentDate: extensionOf('claim#treatment-date')?.valueDateTime ?? line.treatmentDate,
    description: description ?? line.description,
    status: status ?? line.status,
    benefits: [...line.benefits, ...benefits],
    amountClaimed: amounts.get('claimed') ?? line.amountClaimed,
    tariff: amounts.get('tariff') ?? line.tariff,
    vendorAmount: amounts.get('vendor') ?? line.vendorAmount,
    memberAmount: amounts.get('member') ?? line.memberAmount,
  };
}

/**
 * An item with extensions starts a new line, even if their list is empty. An item without them belongs to the line
 * before.
 */
function linesOf(items: readonly Item[]): ClaimItem[] {
  const lines: ClaimItem[] = [];
  for (const item of items) {
    const line = item.extension ? undefined : lines.pop();
    lines.push(claimItem(line ?? nothing, item));
  }
  return lines;
}

const claimOf = ({ identifier, patient, requestProvider, item }: Resource): Claim => ({
  claimNumber: identifier?.find(({ type }) => needed(type, 'type').text === 'ClaimNumber')?.value ?? null,
  beneficiaryNumber: patient?.identifier?.value ?? null,
  practiceNumber: requestProvider?.identifier?.value ?? null,
  providerName: requestProvider?.display ?? null,
  items: linesOf(item),
});

/** The claims of a period, and what it takes to fetch those before it. */
export class ClaimsAdaptor {
  readonly claims: readonly Claim[];

  constructor(
    bundle: Claims,
    readonly next: (period: DateRange) => Promise<ClaimsAdaptor>,
    readonly args: DateRange,
  ) {
    const claimed = bundle.entry.filter(({ resource }) => resource.item.length > 0);
    this.claims = claimed.map(({ resource }) => claimOf(resource));
  }
}
