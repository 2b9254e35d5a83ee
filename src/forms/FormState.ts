import type { ReactNode } from 'react';
import { Keyboard } from 'react-native';
import { dayOfMoment } from '../core/days';
import { debug } from '../core/log/debug';
import type { FormEntry } from '../core/models/FormEntry';
import { afterPress } from './afterPress';
import { type Answers, checkFields } from './checkFields';
import { cleanInput } from './cleanInput';
import { oneAtATime } from './oneAtATime';

/** The debounce before `asyncValidator` is called. */
const REST = 500;
const rest = (): Promise<void> => new Promise((resolve) => setTimeout(resolve, REST));

export interface FormOwner {
  /** They must not change while the form is open. To show other fields, give the form a new `key`. */
  readonly fields: readonly FormEntry[];
  readonly initialValues?: Answers;
  /** Label of the form's own button. Leave out if the page has the button, or needs none. */
  readonly buttonText?: string;
  /** Replaces the form's own button. */
  readonly bottomBuilder?: (save: () => void) => ReactNode;
  /**
   * Receives the answers once all are valid. Further taps do nothing until the returned promise settles. After a
   * refusal it may return the name of the field to go back to.
   * Without a callback the page closes with the answers as its result.
   */
  readonly callback?: (answers: Answers) => unknown;
  /** Receives the answers at the start and at each change, valid or not. */
  readonly onDataChanged?: (answers: Answers) => void;
  /** Checks a typed text elsewhere, debounced, and returns the error. A late result is dropped. */
  readonly asyncValidator?: (entry: FormEntry, text: string) => Promise<string | null>;
  /** Receives a function that empties the form. */
  readonly resetHook?: (reset: () => void) => void;
  /** Free text is required too, as at sign-in. */
  readonly needsAll?: boolean;
  /** False accepts any answer, as in a search. */
  readonly validationEnabled?: boolean;
}

interface Shown {
  readonly text: string;
  readonly error: string | null;
}

/** A field that is on the page. */
interface Control {
  readonly redraw: () => void;
  /** Moves the focus to the field and announces its error. */
  readonly focusField: (mistake: string | null) => void;
}

const nothing: Shown = { text: '', error: null };

function startOf(entry: FormEntry, { initialValues = {} }: FormOwner): Shown {
  const text = initialValues[entry.name] ?? '';
  return { text: entry.type === 'date' ? dayOfMoment(text) : cleanInput(entry, text), error: null };
}

/** The texts and errors of an open form. A change redraws only the fields that look different. */
export class FormState {
  readonly fields: readonly FormEntry[];
  /** The latest props. */
  owner: FormOwner;
  close: (answers: Answers) => void = () => {};
  private isOpen = false;
  private readonly handOver = oneAtATime();
  private readonly shown = new Map<string, Shown>();
  private readonly controls = new Map<string, Control>();
  /** Names of the fields that the member has filled in, and of those that may show errors. */
  private readonly filled = new Set<string>();
  private readonly judged = new Set<string>();
  /** Names of the dates whose calendar was closed without a choice. */
  private readonly passedOver = new Set<string>();
  /** What `asyncValidator` returned for the current texts. */
  private readonly outsideErrors = new Map<string, string | null>();

  constructor(owner: FormOwner) {
    this.owner = owner;
    this.fields = owner.fields;
    for (const entry of this.fields) this.shown.set(entry.name, startOf(entry, owner));
  }

  /** Returns a function that ends the form. */
  start(): () => void {
    this.isOpen = true;
    this.owner.resetHook?.(() => this.reset());
    this.report();
    return () => {
      this.isOpen = false;
    };
  }

  show = (entry: FormEntry): Shown => this.shown.get(entry.name) ?? nothing;

  /** Registers a field. Returns a function that removes it. */
  join(entry: FormEntry, control: Control): () => void {
    this.controls.set(entry.name, control);
    return () => this.controls.delete(entry.name);
  }

  change(entry: FormEntry, typed: string): void {
    const text = cleanInput(entry, typed);
    this.shown.set(entry.name, { ...this.show(entry), text });
    this.outsideErrors.delete(entry.name);
    if (text) this.filled.add(entry.name);
    this.controls.get(entry.name)?.redraw();
    this.judge();
    this.report();
    void this.checkOutside(entry);
  }

  /** The field has lost the focus: if it was filled in, it may show errors from now on. */
  leave(entry: FormEntry): void {
    afterPress(() => {
      if (!this.isOpen || !this.filled.has(entry.name)) return;
      this.judged.add(entry.name);
      this.judge();
    });
  }

  /** The member has closed the calendar of a date without choosing one. */
  passOver(entry: FormEntry): void {
    this.passedOver.add(entry.name);
    this.judged.add(entry.name);
    this.judge();
  }

  /** Leaves the focus alone if the member has already typed something. */
  focusFirst = (): void => {
    if (this.filled.size === 0) this.goTo(this.fields[0]);
  };

  /** The Enter key goes to the next field. In the last one it sends the form, if the form can send. */
  enter(entry: FormEntry): void {
    const { buttonText, bottomBuilder, callback } = this.owner;
    const next = this.fields[this.fields.indexOf(entry) + 1];
    if (next) this.goTo(next);
    else if (buttonText || bottomBuilder || callback) this.save();
  }

  /** Sends the answers, or shows all errors and goes to the first. */
  save = (): void => void this.handOver(() => this.send());

  private async send(): Promise<void> {
    for (const { name } of this.fields) this.judged.add(name);
    this.judge();
    const wrong = this.fields.find((entry) => this.show(entry).error !== null);
    if (wrong) return this.goTo(wrong);
    debug('CustomForm > save', this.fields.map((entry) => entry.name).join(', '));
    Keyboard.dismiss();
    const refused = await (this.owner.callback ?? this.close)(this.answers());
    this.goTo(this.fields.find(({ name }) => name === refused));
  }

  private goTo(entry: FormEntry | undefined): void {
    if (entry) this.controls.get(entry.name)?.focusField(this.show(entry).error);
  }

  private reset(): void {
    for (const { name } of this.fields) this.shown.set(name, nothing);
    for (const memory of [this.filled, this.judged, this.passedOver, this.outsideErrors]) memory.clear();
    for (const control of this.controls.values()) control.redraw();
    this.report();
  }

  private answers(): Answers {
    return Object.fromEntries(this.fields.map((entry) => [entry.name, this.show(entry).text.trim()]));
  }

  private report(): void {
    if (this.isOpen) this.owner.onDataChanged?.(this.answers());
  }

  private mistake(entry: FormEntry, answers: Answers): string | null {
    if (this.owner.validationEnabled === false) return null;
    if (entry.required && !answers[entry.name]) return entry.required;
    // A date may be left out, unless the member has opened its calendar.
    if (entry.type === 'date' && !answers[entry.name] && !this.passedOver.has(entry.name)) return null;
    if (entry.type === 'freeText' && this.owner.needsAll && !answers[entry.name]) return entry.hint;
    return this.outsideErrors.get(entry.name) ?? checkFields(entry, this.fields, answers);
  }

  /** Fields that may not show errors yet count as empty, so that a half-typed repeated password is no mismatch. */
  private judge(): void {
    const answers = Object.fromEntries(Object.entries(this.answers()).filter(([name]) => this.judged.has(name)));
    for (const entry of this.fields) {
      const { text, error: earlier } = this.show(entry);
      const error = this.judged.has(entry.name) ? this.mistake(entry, answers) : null;
      if (error === earlier) continue;
      this.shown.set(entry.name, { text, error });
      this.controls.get(entry.name)?.redraw();
    }
  }

  private async checkOutside(entry: FormEntry): Promise<void> {
    const { asyncValidator } = this.owner;
    const text = this.show(entry).text.trim();
    const isLate = (): boolean => !this.isOpen || this.show(entry).text.trim() !== text;
    if (!asyncValidator || !text) return;
    await rest();
    if (isLate()) return;
    // A check that fails doesn't block the form: the back end checks again.
    const error = await asyncValidator(entry, text).catch(() => null);
    if (isLate()) return;
    this.outsideErrors.set(entry.name, error);
    if (error) this.judged.add(entry.name);
    this.judge();
    this.report();
  }
}
