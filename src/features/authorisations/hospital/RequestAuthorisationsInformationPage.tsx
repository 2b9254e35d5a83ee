import { useState } from 'react';
import { DraftNotice, type DraftNoticeProps } from '../../../forms/DraftNotice';
import { ListWidget } from '../../../forms/wizard/ListWidget';
import { SwitchItemWidget } from '../../../forms/wizard/SwitchItemWidget';
import { HospitalStepPage } from './HospitalStepPage';
import type { PageProps } from './RequestAuthorisationsBloc';

const needs = [
  { name: 'icd10', caption: 'Procedure and/or ICD-10 codes', label: 'You will need the below information:' },
  { name: 'provider', caption: 'Healthcare provider information' },
  { name: 'facility', caption: 'Admitting facility information' },
];

interface Props extends PageProps {
  draftNotice?: DraftNoticeProps;
}

export function RequestAuthorisationsInformationPage({ bloc, draftNotice }: Props) {
  const [ready, setReady] = useState<Readonly<Record<string, boolean>>>({});
  return (
    <HospitalStepPage
      way={bloc}
      name="request-authorisations"
      heading="Please confirm that you have the below information"
      buttonText="Next Step"
      canGoOn={needs.every(({ name }) => ready[name])}
    >
      {draftNotice && <DraftNotice {...draftNotice} />}
      {needs.map((need) => (
        <SwitchItemWidget key={need.name} {...need} onChanged={(report) => setReady({ ...ready, ...report })} />
      ))}
      <ListWidget label="You may need the below information:" items={['Supporting documents']} />
    </HospitalStepPage>
  );
}
