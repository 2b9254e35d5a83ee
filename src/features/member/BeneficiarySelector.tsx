import { useEffect } from 'react';
import { logPath } from '../../core/log/journey';
import { usePage } from '../../core/Nav';
import { ChoicePage } from '../../forms/wizard/ChoicePage';
import { MedicalAidBloc } from './MedicalAidBloc';

const { instance } = MedicalAidBloc;

const loadMembers = async () => (await instance.getBeneficiaries())?.entry ?? null;

/** One of the family. Closes with the beneficiary number. */
export function BeneficiarySelector() {
  const { close } = usePage();
  useEffect(() => void logPath(BeneficiarySelector.path), []);
  return (
    <ChoicePage
      title="Select beneficiary"
      from={loadMembers}
      nameOf={({ resource }) => instance.displayName(resource.id) ?? ''}
      onChosen={({ resource }) => close(resource.id)}
    />
  );
}

BeneficiarySelector.path = '/select-beneficiary';
