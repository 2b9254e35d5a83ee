import { dependantCode } from '../../../core/memberNumber';
import { anything, list, plain, record, required, text, type ValueOf, whole } from '../../../core/records';

const meta = plain({ versionId: text, lastUpdated: text });
const identifier = plain({ type: plain({ text }), value: text });
const coding = plain({ system: text, code: text, display: text });
const category = plain({ coding: list(coding), text });

const adjudication = plain({
  category,
  reason: category,
  amount: plain({ value: anything, system: text, code: text }),
});

const extension = plain({
  url: text,
  valueCodeableConcept: plain({ coding: list(coding) }),
  valueDateTime: text,
});

const item = plain({ extension: list(extension), sequenceLinkId: whole, adjudication: list(adjudication) });

const resource = plain({
  resourceType: text,
  id: text,
  meta,
  identifier: list(identifier),
  status: text,
  patient: plain({ reference: text, identifier: plain({ value: dependantCode }), display: text }),
  requestProvider: plain({ identifier, display: text }),
  item: required(list(item)),
  payment: plain({ date: text }),
});

export type Coding = NonNullable<ValueOf<typeof coding>>;
export type Adjudication = NonNullable<ValueOf<typeof adjudication>>;
export type Item = NonNullable<ValueOf<typeof item>>;
export type Resource = NonNullable<ValueOf<typeof resource>>;

/** The claims of a period in the administrator's format. `ClaimsAdaptor` turns them into what pages show. */
export class Claims extends record({
  resourceType: text,
  meta,
  type: text,
  entry: required(list(plain({ resource: required(resource) }))),
}) {}
