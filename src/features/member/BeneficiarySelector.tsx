import { useEffect, useState } from 'react';
import { logPath } from '../../core/log/journey';
import { usePage } from '../../core/Nav';
import { getString } from '../../core/Variables';
import { OptionsWizardPage } from '../../forms/wizard/OptionsWizardPage';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { LoadState, useLoaded } from '../../kit/Load';
import { Page } from '../../kit/Page';
import { MedicalAidBloc } from './MedicalAidBloc';

const TITLE = 'Select beneficiary';
const { instance } = MedicalAidBloc;

/** One of the family. Closes with the beneficiary number. */
export function BeneficiarySelector() {
  const { close } = usePage();
  const [family, tryAgain] = useLoaded(() => instance.getBeneficiaries());
  const [chosen, setChosen] = useState(-1);
  useEffect(() => void logPath(BeneficiarySelector.path), []);
  if (typeof family === 'string') {
    return (
      <Page appBar={<AppBarWidget title={TITLE} />} scrolls={false} flush>
        <LoadState state={family} onRetry={tryAgain} />
      </Page>
    );
  }
  const numbers = (family.entry ?? []).map(({ resource }) => resource.id);
  return (
    <OptionsWizardPage
      singleSelect
      title={TITLE}
      options={numbers.map((number) => instance.displayName(number) ?? '')}
      onSelect={setChosen}
      buttonText={getString().next}
      onButton={() => close(numbers[chosen])}
    />
  );
}

BeneficiarySelector.path = '/select-beneficiary';
