import { use, useEffect, useEffectEvent, useRef } from 'react';
import type { WizardWidget } from '../../clients/product/questionnaires/QuestionnaireDetails';
import { dayOfMoment } from '../../core/days';
import { LogUtils } from '../../core/log/LogUtils';
import { boldText, largeText } from '../../core/style';
import { BlockChecksContext } from '../../forms/blocks/BlocksForm';
import { FormDatePickerWidget } from '../../forms/blocks/FormDatePickerWidget';
import { FormDropdownWidget } from '../../forms/blocks/FormDropdownWidget';
import { FormFilePickerWidget } from '../../forms/blocks/FormFilePickerWidget';
import { FormTextBoxWidget } from '../../forms/blocks/FormTextBoxWidget';
import { MultipleChoiceWidget } from '../../forms/blocks/MultipleChoiceWidget';
import { type Answer, answerParts, startAnswer } from './answers';
import { LongTextWidget } from './LongTextWidget';

interface Props {
  asked: WizardWidget;
  /** The initial answer. */
  answer: Answer | null;
  /** Receives null when the member clears the answer. */
  onAnswer: (answer: Answer | null) => void;
  /** Receives whether the answer lets the member continue. */
  onValidate: (isValid: boolean) => void;
}

const choices = ['multiple-choice-widget', 'form-dropdown-widget'];

const isEmptyChoice = (asked: WizardWidget): boolean =>
  choices.includes(asked.type ?? '') && asked.options.length === 0 && startAnswer(asked) === null;

/** Form blocks report an object with a single value. */
const reported = <T,>(report: Readonly<Record<string, T>>): T | null => Object.values(report)[0] ?? null;

/** Props for all form blocks. Each uses the ones that it knows. */
const blockOf = ({ responseKey, label, hint, inputType, required, validationText }: WizardWidget) => ({
  name: responseKey ?? '',
  label,
  labelStyle: { ...largeText, ...boldText, marginBottom: 10 },
  hint,
  inputType,
  required,
  validationText,
});

export function Question(props: Props) {
  const { asked, onAnswer, onValidate } = props;
  const block = blockOf(asked);
  const { texts, files } = answerParts(props.answer);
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
        <FormDatePickerWidget
          {...block}
          initialDate={texts[0] ? dayOfMoment(texts[0]) : null}
          // The format in which questionnaires expect a date.
          onChanged={(report) => answer(`${reported(report)} 00:00:00.000`)}
        />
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

/** An unknown type of question, or a choice without options. Shows its text, and lets the member continue. */
function UnusableQuestion({ asked: { type, text, label }, onValidate }: Props) {
  const letPass = useEffectEvent(() => onValidate(true));
  useEffect(() => {
    letPass();
    void LogUtils.log('unusable_question', type);
  }, [type]);
  const words = text ?? label;
  return words ? <LongTextWidget text={words} /> : null;
}

/** Delay before the first validation, in milliseconds. */
const PAUSE = 1000;

function TextQuestion({ asked, answer, onAnswer, onValidate }: Props) {
  const form = use(BlockChecksContext);
  const wasChanged = useRef(false);
  const change = (text: string) => {
    onAnswer(text.trim() ? text : null);
    // Delays the first check: the first letter of an e-mail address is no mistake yet. A pasted text is a single
    // change, so it needs this check too.
    if (wasChanged.current) form?.check();
    else setTimeout(() => form?.check(), PAUSE);
    wasChanged.current = true;
  };
  return (
    <FormTextBoxWidget
      {...blockOf(asked)}
      initialValue={answerParts(answer).texts[0]}
      onChanged={(report) => change(reported(report) ?? '')}
      onValidate={(report) => onValidate(reported(report) === true)}
    />
  );
}
