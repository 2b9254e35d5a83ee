import { LogUtils } from '../../../core/log/LogUtils';
import { environment } from '../../../core/platform/environment';
import { day, list, moment, needed, nested, oneOf, record, required, text, whole } from '../../../core/records';
import { Identifier } from '../elements';

class Coding extends record({ system: text, code: oneOf('advance') }) {}

class DetailType extends record({ coding: list(nested(Coding)) }) {}

class Extension extends record({ url: text, valueDecimal: whole }) {}

/** In whole rand. */
class Amount extends record({ value: whole, system: oneOf('urn:iso:std:iso:4217'), code: oneOf('ZAR') }) {}

/** One month's instalment. */
class Detail extends record({
  extension: list(nested(Extension)),
  type: nested(DetailType),
  date: day,
  amount: nested(Amount),
}) {}

/** What the monthly debit order would be if the member took an amount out of the vault. */
export class PurselyQuote extends record({
  resourceType: text,
  id: text,
  identifier: list(nested(Identifier)),
  status: text,
  created: moment,
  detail: required(list(nested(Detail))),
}) {}

interface Installment {
  amount: number;
}

/** The quote in the form that pages show. If a part can't be read, `instalments` stays empty. */
export class PurselyQuoteAdaptor {
  startDate: string | null = null;
  endDate: string | null = null;
  newInstalment = 0;
  instalments: Installment[] = [];
  currentInstalment = 0;
  increase = 0;

  constructor({ detail }: PurselyQuote) {
    try {
      this.take(detail);
    } catch (error) {
      void LogUtils.log('pursely_quote_adaptor', error);
    }
  }

  private take(details: Detail[]): void {
    const current = `${environment.adminExtensionBase}/benefit#current-instalment`;
    const marked = details.filter(({ extension }) => needed(extension?.[0], 'extension').url === current);
    this.startDate = marked[0]?.date ?? null;
    this.currentInstalment = needed(marked[0]?.extension?.[0]?.valueDecimal, 'current instalment');
    this.endDate = marked.at(-1)?.date ?? null;
    const instalments = details.map(({ amount }) => ({ amount: needed(amount?.value, 'amount') }));
    this.newInstalment = needed(instalments[0], 'instalments').amount;
    this.instalments = instalments;
    this.increase = this.newInstalment - this.currentInstalment;
  }
}
