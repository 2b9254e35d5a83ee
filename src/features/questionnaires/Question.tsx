import { use, useEffect, useEffectEvent, useRef } from 'react';
import type { WizardWidget } from '../../clients/product/questionnaires/QuestionnaireDetails';
import { LogUtils } from '../../core/log/LogUtils';
import { boldText, largeText } from '../../core/style';
import { FormDatePickerWidget } from '../../forms/wizard/FormDatePickerWidget';
import { FormDropdownWidget } from '../../forms/wizard/FormDropdownWidget';
import { FormFilePickerWidget } from '../../forms/wizard/FormFilePickerWidget';
import { FormTextBoxWidget } from '../../forms/wizard/FormTextBoxWidget';
import { LongTextWidget } from '../../forms/wizard/LongTextWidget';
import { MultipleChoiceWidget } from '../../forms/wizard/MultipleChoiceWidget';
import { BlockChecksContext } from '../../forms/wizard/WizardForm';
import { type Answer, partsOf, startAnswer } from './answers';

interface Props {
  asked: WizardWidget;
  /** With which the question opens. */
  answer: Answer | null;
  /** Receives each new answer; null when the member has taken it back. */
  onAnswer: (answer: Answer | null) => void;
  /** Receives whether the member may go on with it. */
  onValidate: (isValid: boolean) => void;
}

const choices = ['multiple-choice-widget', 'form-dropdown-widget'];

/** Whether there is nothing to choose from, and nothing chosen from the start either. */
const isEmptyChoice = (asked: WizardWidget): boolean =>
  choices.includes(asked.type ?? '') && asked.options.length === 0 && startAnswer(asked) === null;

/** The one value of what a block reports. */
const reported = <T,>(report: Readonly<Record<string, T>>): T | null => Object.values(report)[0] ?? null;

/** What all blocks are told; each takes what it knows. */
const blockOf = ({ responseKey, label, hint, inputType, required, validationText }: WizardWidget) => ({
  name: responseKey ?? '',
  label,
  labelStyle: { ...largeText, ...boldText, marginBottom: 10 },
  hint,
  inputType,
  required,
  validationText,
});

/** The control with which a step asks. */
export function Question(props: Props) {
  const { asked, onAnswer, onValidate } = props;
  const block = blockOf(asked);
  const { texts, files } = partsOf(props.answer);
  const answer = (given: Answer | null) => {
    onAnswer(given);
    onValidate(!asked.required || given !== null);
  };
  if (isEmptyChoice(asked)) return <UnusableQuestion {...props} />;
  switch (asked.type) {
    case 'multiple-choice-widget': {
      const allowMultiple = asked.allowMulipleSelection === true;
      const choose = (picks: string[]) => answer(allowMultiple && picks.length > 0 ? picks : (picks[0] ?? null));
      return (
        <MultipleChoiceWidget
          {...block}
          options={asked.options}
          initialSelection={texts}
          allowMultiple={allowMultiple}
          onChanged={(report) => choose(reported(report) ?? [])}
        />
      );
    }
    case 'form-textbox-widget':
      return <TextQuestion {...props} />;
    case 'form-datepicker-widget':
      return (
        <FormDatePickerWidget {...block} initialDate={texts[0]} onChanged={(report) => answer(reported(report))} />
      );
    case 'form-dropdown-widget':
      return (
        <FormDropdownWidget
          {...block}
          options={asked.options}
          initialValue={texts[0]}
          onChanged={(report) => answer(reported(report))}
        />
      );
    case 'form-filepicker-widget':
      return (
        <FormFilePickerWidget
          {...block}
          initialFiles={files}
          onChanged={(report) => answer(reported(report)?.[0] ?? null)}
        />
      );
    case 'long-text-widget':
      return <LongTextWidget text={asked.text} />;
    default:
      return <UnusableQuestion {...props} />;
  }
}

/** A kind that this version of the app doesn't know, or an empty choice: there to read, and in nobody's way. */
function UnusableQuestion({ asked: { type, text, label }, onValidate }: Props) {
  const letPass = useEffectEvent(() => onValidate(true));
  useEffect(() => {
    letPass();
    void LogUtils.log('unusable_question', type);
  }, [type]);
  const words = text ?? label;
  return words ? <LongTextWidget text={words} /> : null;
}

/** Long enough to type the next letter. */
const PAUSE = 1000;

function TextQuestion({ asked, answer, onAnswer, onValidate }: Props) {
  const form = use(BlockChecksContext);
  const wasChanged = useRef(false);
  const change = (text: string) => {
    onAnswer(text.trim() ? text : null);
    // The first letter of an address is no mistake yet. A text that was pasted is one change too, so it is checked late.
    if (wasChanged.current) form?.check();
    else setTimeout(() => form?.check(), PAUSE);
    wasChanged.current = true;
  };
  return (
    <FormTextBoxWidget
      {...blockOf(asked)}
      initialValue={partsOf(answer).texts[0]}
      onChanged={(report) => change(reported(report) ?? '')}
      onValidate={(report) => onValidate(reported(report) === true)}
    />
  );
}
