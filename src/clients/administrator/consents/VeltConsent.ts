import { list, nested, plain, record, text } from '../../../core/records';
import { listOf, Meta } from '../elements';

class Item extends record({
  linkId: text,
  code: list(plain({ system: text, code: text, display: text })),
  type: text,
}) {
  /** The question's number, which is sent with the answer. */
  get sequence(): string | null {
    return this.code?.[0]?.code ?? null;
  }

  get question(): string | null {
    return this.code?.[0]?.display ?? null;
  }
}

/** A policy that members accept or refuse by answering its questions. */
export class Policy extends record({
  resourceType: text,
  meta: nested(Meta),
  name: text,
  title: text,
  status: text,
  item: list(nested(Item)),
}) {}

/** All policies of the scheme. */
export class VeltConsent extends record(listOf(plain({ resource: nested(Policy) }))) {}
