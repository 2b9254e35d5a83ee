import { debug } from '../../../core/log/debug';
import { type Kind, record, refuse, required, text } from '../../../core/records';

const elements: Kind<unknown[]> = {
  read: (value, where) => {
    if (value === undefined || value === null) return [];
    return Array.isArray(value) ? value : refuse(where, 'list', value);
  },
};

/** A control as the back end describes it. `kinds.tsx` renders each kind. */
class Description extends record({
  kind: required(text),
  title: text,
  text: text,
  label: text,
  value: text,
  /** Decimal code point in `KeloIcons`. */
  icon: text,
  url: text,
  /** "soft" or "strong" for text, "accent" or "dark" for cards. */
  tone: text,
  /** "solid" or "outline". */
  look: text,
  /** The tap event. It makes any control a button. */
  tap: text,
  children: elements,
}) {}

export interface Control extends Omit<Description, 'children' | 'toMap' | 'toJson'> {
  children: Control[];
}

/** Protects the app from a stack overflow. Real screens are less deep. */
const MAX_DEPTH = 30;

/** Leaves out controls with wrong values, and keeps the rest of the screen. */
export function readScreen(description: unknown, depth = 0): Control | null {
  if (depth > MAX_DEPTH) return null;
  try {
    const { children, ...control } = Description.fromMap(description);
    return { ...control, children: children.flatMap((child) => readScreen(child, depth + 1) ?? []) };
  } catch (error) {
    debug('screen description', error);
    return null;
  }
}

/** Flattens nested columns into one list of rows. */
export function rowsOf(control: Control): Control[] {
  const isColumn = ['page', 'column'].includes(control.kind) && !control.tap;
  return isColumn ? control.children.flatMap(rowsOf) : [control];
}
