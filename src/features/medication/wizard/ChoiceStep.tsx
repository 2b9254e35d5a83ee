import { useReducer } from 'react';
import { getString } from '../../../core/Variables';
import { OptionsWizardPage } from '../../../forms/wizard/OptionsWizardPage';

interface Props {
  /** The medicine that it is about. */
  medicine: string;
  question: string;
  /** The last one leads to an answer of the member's own. */
  options: readonly string[];
  /** The row that was chosen before, -1 for none. */
  chosen: number;
  onChoose: (row: number) => void;
  /** Asks for an answer of the member's own. Answers whether she gave one. */
  askOwn: () => Promise<boolean>;
  onNext: () => void;
}

/** A step that is answered by one of its rows. */
export function ChoiceStep({ medicine, question, options, chosen, onChoose, askOwn, onNext }: Props) {
  const [copy, beginAnew] = useReducer((count: number) => count + 1, 0);
  const choose = async (row: number) => {
    if (row < options.length - 1) onChoose(row);
    // Whoever thinks better of it finds the page as it was.
    else if (!(await askOwn())) beginAnew();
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
