import { useState } from 'react';
import { Nav, usePage } from '../../core/Nav';
import { getString } from '../../core/Variables';
import { AlertPage } from '../../kit/prompts/AlertPage';
import { HealthStoryBloc } from '../health-story';
import { HealthStoryPage } from '../health-story/views';
import { chooseBeneficiary } from '../member/views';
import { type AuthorisationType, NewAuthorisation } from './NewAuthorisation';

const types: readonly AuthorisationType[] = ['facility', 'medication'];

/** For whom, what for, and then the request. Answers whether one was accepted. */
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

/** The hospital stays of one of the family as a timeline, with the way to ask for something new. */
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
