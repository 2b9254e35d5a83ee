import { useState } from 'react';
import { ListWidget } from '../../../forms/blocks/ListWidget';
import { SwitchItemWidget } from '../../../forms/blocks/SwitchItemWidget';
import { StepPage } from '../../../forms/flow/StepPage';

const needs = [
  { name: 'icd10', caption: 'Procedure and/or ICD-10 codes', label: 'You will need the below information:' },
  { name: 'provider', caption: 'Healthcare provider information' },
  { name: 'facility', caption: 'Admitting facility information' },
];

export function RequestAuthorisationsInformationPage() {
  const [ready, setReady] = useState<Readonly<Record<string, boolean>>>({});
  return (
    <StepPage
      heading="Please confirm that you have the below information"
      buttonText="Next Step"
      canGoOn={needs.every(({ name }) => ready[name])}
    >
      {needs.map((need) => (
        <SwitchItemWidget key={need.name} {...need} onChanged={(report) => setReady({ ...ready, ...report })} />
      ))}
      <ListWidget label="You may need the below information:" items={['Supporting documents']} />
    </StepPage>
  );
}
