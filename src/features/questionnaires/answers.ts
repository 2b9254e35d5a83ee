import type { WizardWidget } from '../../clients/product/questionnaires/QuestionnaireDetails';
import type { PickedFile } from '../../forms/wizard/PickedFile';

/** What a member gives to one question. */
export type Answer = string | string[] | PickedFile;

/** What a question shows before anybody has touched it is its answer. */
export function startAnswer({ type, initialValue }: WizardWidget): Answer | null {
  return type === 'form-textbox-widget' || type === 'form-dropdown-widget' ? initialValue || null : null;
}

/** An answer as its control takes it back: as texts, or as files. */
export function partsOf(answer: Answer | null) {
  const parts = answer === null ? [] : [answer].flat();
  return {
    texts: parts.filter((part) => typeof part === 'string'),
    files: parts.filter((part) => typeof part !== 'string'),
  };
}
