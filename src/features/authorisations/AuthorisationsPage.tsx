import { useState } from 'react';
import type { DependantCode } from '../../core/memberNumber';
import { Nav, usePage } from '../../core/Nav';
import { getString } from '../../core/Variables';
import { AlertPage } from '../../kit/prompts/AlertPage';
import { HealthStoryBloc } from '../health-story';
import { HealthStoryPage } from '../health-story/views';
import { chooseBeneficiary } from '../member/views';
import { type AuthorisationType, NewAuthorisation } from './NewAuthorisation';

const types: readonly AuthorisationType[] = ['facility', 'medication'];

async function askForNew(): Promise<void> {
  const number = await chooseBeneficiary();
  if (!number) return;
  const chosen = await AlertPage.show('Authorisation Type', 'What type of authorisation would \nyou like to request?', [
    'Provider/Facility',
    'Medicine',
    getString().cancel,
  ]);
  const type = types[chosen ?? types.length];
  if (type) void Nav.push('/authorisation-request', <NewAuthorisation beneficiaryNumber={number} type={type} />);
}

/** A beneficiary's hospital stays as a timeline, with a button to request an authorisation. */
export function AuthorisationsPage() {
  const { patient } = usePage().args;
  const [bloc] = useState(() => new HealthStoryBloc(patient as DependantCode | undefined));
  return (
    <HealthStoryPage
      types={['authorisations']}
      bloc={bloc}
      showFilter
      actionLabel="New Authorisation"
      callback={() => void askForNew()}
    />
  );
}
