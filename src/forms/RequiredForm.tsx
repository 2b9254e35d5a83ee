import { type ComponentProps, useRef } from 'react';
import { WideButtonPrimarySolid } from '../kit/buttons/WideButtonPrimarySolid';
import { AlertPage } from '../kit/prompts/AlertPage';
import { CustomForm } from './CustomForm';
import type { Answers } from './checkFields';

interface Props extends Pick<ComponentProps<typeof CustomForm>, 'fields' | 'initialValues' | 'callback'> {
  label: string;
  /** Title and message shown when an answer is missing. */
  missing: readonly [title: string, message: string];
}

/** A short form that needs every answer. If one is missing, it says so and goes to that field. */
export function RequiredForm({ label, missing, ...form }: Props) {
  const answers = useRef<Answers>({});
  const submit = async (save: () => void) => {
    if (Object.values(answers.current).includes('')) await AlertPage.showFailure(...missing);
    save();
  };
  return (
    <CustomForm
      {...form}
      onDataChanged={(latest) => {
        answers.current = latest;
      }}
      bottomBuilder={(save) => <WideButtonPrimarySolid inForm label={label} onPress={() => void submit(save)} />}
    />
  );
}
