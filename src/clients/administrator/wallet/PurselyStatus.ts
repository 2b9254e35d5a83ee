import { environment } from '../../../core/platform/environment';
import { list, moment, nested, record, required, text, whole } from '../../../core/records';
import { CodedType, Identifier, Meta } from '../elements';

class TypeCoding extends record({ code: text }) {}

class FinancialType extends record({ coding: list(nested(TypeCoding)) }) {}

/** Amounts are whole rand. */
class Extension extends record({ url: text, valueDecimal: whole, valueDateTime: moment, valueString: text }) {}

class EdMoney extends record({ value: whole, system: text, code: text }) {}

class Financial extends record({
  extension: list(nested(Extension)),
  type: nested(FinancialType),
  allowedMoney: nested(EdMoney),
  usedMoney: nested(EdMoney),
}) {}

class BenefitBalance extends record({
  category: nested(CodedType),
  name: text,
  unit: nested(CodedType),
  financial: list(nested(Financial)),
}) {}

class Insurance extends record({ benefitBalance: list(nested(BenefitBalance)) }) {}

/** The state of a member's savings vault. */
export class PurselyStatus extends record({
  resourceType: text,
  meta: nested(Meta),
  identifier: list(nested(Identifier)),
  status: text,
  /** Required: a reply without it doesn't mean that the vault is empty. */
  insurance: required(list(nested(Insurance))),
}) {}

/** Vault and wallet in the form that pages show. A member without a vault has 0 in it. */
export class PurselyStatusAdaptor {
  /** Not `Date.now()`: the member can change the phone's clock. */
  readonly readAt = performance.now();
  readonly totalVault: number = 0;
  readonly availableVault: number = 0;
  readonly nextInstalment: number | null = 0;
  /** The balance of the member's "Wallet" benefit, or null if it is unknown. */
  readonly walletBalance: number | null;

  constructor({ purselyStatus, savings = null }: { purselyStatus: PurselyStatus; savings?: number | null }) {
    this.walletBalance = savings;
    const balance = purselyStatus.insurance[0]?.benefitBalance?.[0];
    if (!balance) return;

    const amounts = balance.financial?.[0]?.extension ?? [];
    const amount = (name: string): number | null =>
      amounts.find(({ url }) => url === `${environment.adminExtensionBase}/benefit#${name}`)?.valueDecimal ?? null;
    const available = amount('available-vault');
    if (available === null) throw new Error('The vault does not say what it holds');
    this.totalVault = amount('total-vault') ?? 0;
    this.availableVault = available;
    this.nextInstalment = amount('next-instalment');
  }
}
