import { useState } from 'react';
import { Nav, usePage } from '../../core/Nav';
import { getString } from '../../core/Variables';
import { AlertPage } from '../../kit/prompts/AlertPage';
import { HealthStoryBloc } from '../health-story';
import { HealthStoryPage } from '../health-story/views';
import { chooseBeneficiary } from '../member/views';
import { type AuthorisationType, NewAuthorisation } from './NewAuthorisation';

const types: readonly AuthorisationType[] = ['facility', 'medication'];

/** Resolves to true when a request was accepted. */
async function askForNew(): Promise<boolean> {
  const number = await chooseBeneficiary();
  if (!number) return false;
  const chosen = await AlertPage.show('Authorisation Type', 'What type of authorisation would \nyou like to request?', [
    'Provider/Facility',
    'Medicine',
    getString().cancel,
  ]);
  const type = types[chosen ?? types.length];
  if (!type) return false;
  const request = <NewAuthorisation beneficiaryNumber={number} type={type} />;
  return (await Nav.push('/authorisation-request', request)) === true;
}

/** A beneficiary's hospital stays as a timeline, with a button to request an authorisation. */
export function AuthorisationsPage() {
  const { patient } = usePage().args;
  const [bloc] = useState(() => new HealthStoryBloc(patient));
  const add = async () => {
    if (await askForNew()) await bloc.getStories(null, stories);
  };
  return (
    <HealthStoryPage
      types={stories}
      bloc={bloc}
      showFilter
      actionLabel="New Authorisation"
      callback={() => void add()}
    />
  );
}

const stories = ['authorisations'];
