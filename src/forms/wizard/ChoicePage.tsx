import { type ReactElement, useState } from 'react';
import { getString } from '../../core/Variables';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { LoadState, useLoaded } from '../../kit/Load';
import { Page } from '../../kit/Page';
import { OptionsWizardPage } from './OptionsWizardPage';

interface Props<T extends object> {
  title: string;
  /** Stands in place of the usual app bar. */
  appBar?: ReactElement;
  question?: string;
  from: () => Promise<readonly T[] | null>;
  nameOf: (choice: T) => string;
  /** Receives the choice once it is confirmed. */
  onChosen: (choice: T) => void;
}

/** A page that loads what there is to choose from, and lets one be chosen. */
export function ChoicePage<T extends object>({ title, question, from, nameOf, onChosen, ...bar }: Props<T>) {
  const { appBar = <AppBarWidget title={title} /> } = bar;
  // One chooses among what there is now: the list must not change under the choice.
  const [choices, tryAgain] = useLoaded(from, null, 'fresh');
  const [chosen, setChosen] = useState(-1);
  if (typeof choices === 'string') {
    return (
      <Page appBar={appBar} scrolls={false} flush>
        <LoadState state={choices} onRetry={tryAgain} />
      </Page>
    );
  }
  const choice = choices[chosen];
  return (
    <OptionsWizardPage
      singleSelect
      title={title}
      appBar={appBar}
      question={question}
      options={choices.map(nameOf)}
      onSelect={setChosen}
      buttonText={getString().next}
      onButton={choice && (() => onChosen(choice))}
    />
  );
}
