import { own, text } from '../../core/records';
import { configuration } from '../../core/Variables';
import { dismissedConsents } from './dismissedConsents';

/** The consents that a page asks for. Names in brackets can be dismissed. */
interface ModuleConsents {
  names: string;
  optional: string[];
}

const isOptional = (part: string): boolean => part.startsWith('(') && part.endsWith(')');
const withoutBrackets = (part: string): string => part.replace(/[()]/g, '');

/** Null when the page needs no consents. */
export async function moduleConsents(route: string): Promise<ModuleConsents | null> {
  const entry = text.read(own(configuration().moduleConsents, route), `moduleConsents.${route}`);
  if (entry === null) return null;
  const parts = entry.split(',');
  const optional = parts.filter(isOptional);
  const dismissed = optional.length > 0 ? await dismissedConsents.read() : [];
  // The brackets can stay: whoever gets `names` only looks for names in it.
  if (dismissed.length === 0) return { names: entry, optional };
  const names = optional.map(withoutBrackets);
  const left = parts.map(withoutBrackets).filter((part) => !names.includes(part) || !dismissed.includes(part));
  return { names: left.join(','), optional: names };
}
