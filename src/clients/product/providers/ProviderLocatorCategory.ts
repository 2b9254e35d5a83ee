import { list, nested, record, required, text } from '../../../core/records';

export class ProviderLocatorItem extends record({
  id: text,
  name: text,
  displayName: text,
  /** Discipline codes, separated by ",". */
  code: text,
  groupingName: text,
  isActive: text,
  /** Network types, separated by ",". */
  mapping: text,
}) {}

/** A group of providers, such as all doctors. */
export class ProviderLocatorCategory extends record({ title: text, items: list(nested(ProviderLocatorItem)) }) {}

export class SpecialityMapping extends record({ specialities: required(list(nested(ProviderLocatorCategory))) }) {}
