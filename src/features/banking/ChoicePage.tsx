import { useState } from 'react';
import type { Choice } from '../../clients/product/banking/Banks';
import { matchesSearch } from '../../core/utils';
import { getString } from '../../core/Variables';
import { MultipleChoiceWidget } from '../../forms/blocks/MultipleChoiceWidget';
import { byLabel } from '../../forms/byLabel';
import type { StepProps } from '../../forms/flow/Flow';
import { StepPage } from '../../forms/flow/StepPage';
import { SearchWidget } from '../../forms/pickers/SearchWidget';
import { Load } from '../../kit/Load';
import { EmptySection } from '../../kit/prompts/EmptySection';
import type { AccountAnswers } from './AccountAnswers';

interface Props extends StepProps<AccountAnswers> {
  question: string;
  answer: 'bank' | 'branch' | 'accountType';
  from: (code: string | null) => Promise<Choice[]>;
  /** The code of an earlier answer on which the options depend. */
  of?: string | null;
  hasSearch?: boolean;
  /** The empty values of later answers that depend on this one. */
  resets?: Partial<AccountAnswers>;
}

/** Offers a list from the back end, such as banks. */
export function ChoicePage({ answers, keep, question, answer, from, of = null, hasSearch, resets }: Props) {
  const [word, setWord] = useState('');
  const chosen = answers[answer];
  return (
    <StepPage heading={question} canGoOn={Boolean(chosen)}>
      <Load from={from} of={of}>
        {(choices) => {
          const labels = byLabel(
            choices,
            ({ description, code }) => description ?? code ?? '',
            ({ code }) => code,
          );
          const found = [...labels].filter(([label, { code }]) => matchesSearch(word, label, code));
          const options = found.map(([label]) => label);
          // Two branches of a bank may have the same code.
          const isChosen = ({ code, description }: Choice) =>
            code === chosen?.code && description === chosen?.description;
          const selected = [...labels].find(([, choice]) => isChosen(choice))?.[0];
          return (
            <>
              {hasSearch && <SearchWidget hint="Type to search these options" callback={([text]) => setWord(text)} />}
              {options.length === 0 && <EmptySection message={getString().noResults} />}
              <MultipleChoiceWidget
                name={answer}
                options={options}
                initialSelection={selected === undefined ? [] : [selected]}
                onChanged={(report) => keep({ ...resets, [answer]: labels.get(report[answer]?.[0] ?? '') ?? null })}
              />
            </>
          );
        }}
      </Load>
    </StepPage>
  );
}
