import type { WizardWidget } from '../../clients/product/questionnaires/QuestionnaireDetails';
import type { PickedFile } from '../../forms/blocks/PickedFile';

export type Answer = string | string[] | PickedFile;

/** A prefilled value counts as the answer. */
export function startAnswer({ type, initialValue }: WizardWidget): Answer | null {
  return type === 'form-textbox-widget' || type === 'form-dropdown-widget' ? initialValue || null : null;
}

/** Splits an answer into the texts and files that the controls expect. */
export function answerParts(answer: Answer | null) {
  const parts = answer === null ? [] : [answer].flat();
  return {
    texts: parts.filter((part) => typeof part === 'string'),
    files: parts.filter((part) => typeof part !== 'string'),
  };
}
