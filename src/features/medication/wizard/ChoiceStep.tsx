import { useReducer } from 'react';
import { getString } from '../../../core/Variables';
import { OptionsWizardPage } from '../../../forms/pickers/OptionsWizardPage';

interface Props {
  medicine: string;
  question: string;
  /** The last one opens a picker for a custom answer. */
  options: readonly string[];
  /** The row that was chosen before, -1 for none. */
  chosen: number;
  onChoose: (row: number) => void;
  /** Opens that picker. Resolves to whether the member gave an answer. */
  askOwn: () => Promise<boolean>;
  onNext: () => void;
}

export function ChoiceStep({ medicine, question, options, chosen, onChoose, askOwn, onNext }: Props) {
  const [copy, reset] = useReducer((count: number) => count + 1, 0);
  const choose = async (row: number) => {
    if (row < options.length - 1) onChoose(row);
    // If she cancels, a new key restores the earlier choice.
    else if (!(await askOwn())) reset();
  };
  return (
    <OptionsWizardPage
      key={copy}
      singleSelect
      showChecks
      title={getString().setReminders}
      description={medicine}
      question={question}
      options={options}
      selectedIndex={chosen}
      onSelect={(row) => void choose(row)}
      buttonText={getString().next}
      onButton={onNext}
    />
  );
}
