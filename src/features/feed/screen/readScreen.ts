import { debug } from '../../../core/log/debug';
import { type Kind, record, refuse, required, text } from '../../../core/records';

const elements: Kind<unknown[]> = {
  read: (value, where) => {
    if (value === undefined || value === null) return [];
    return Array.isArray(value) ? value : refuse(where, 'list', value);
  },
  write: (value) => value,
};

/** The words in which the back end describes a control. What each kind draws stands in `ScreenNode`. */
class Description extends record({
  kind: required(text),
  title: text,
  text: text,
  label: text,
  value: text,
  /** Decimal code point in `KeloIcons`. */
  icon: text,
  url: text,
  /** "soft" or "strong" words; an "accent" or "dark" card. */
  tone: text,
  /** "solid" or "outline". */
  look: text,
  /** The event of a tap: with one, any control is a button. */
  tap: text,
  children: elements,
}) {}

/** One control of a screen, with those that stand in it. */
export interface Control extends Omit<Description, 'children' | 'toMap' | 'toJson'> {
  children: Control[];
}

/** No screen is so deep; drawing a deeper one would take the whole app down. */
const MAX_DEPTH = 30;

/** Reads a screen description. A control with a wrong value is left out, never the screen around it. */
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

/** What stands one above the other, however many columns it is described in. */
export function rowsOf(control: Control): Control[] {
  const isColumn = ['page', 'column'].includes(control.kind) && !control.tap;
  return isColumn ? control.children.flatMap(rowsOf) : [control];
}
