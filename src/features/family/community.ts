import { useState } from 'react';
import { User } from '../../core/models/User';
import { useObserver } from '../../core/Observer';
import { removeNullValues, toName } from '../../core/utils';
import { Variables } from '../../core/Variables';
import { labelsOf } from '../../forms/byLabel';
import { useLoaded } from '../../kit/Load';
import { useStaleContent } from '../../kit/loading/StaleContent';
import { UserManagementBloc } from '../accounts';
import { MedicalAidBloc } from '../member';
import { getPeopleOnPlan, numberOnPlan } from './peopleOnPlan';

/** Missing numbers never match. */
export const isSamePerson = (one: User, other: User): boolean =>
  (Boolean(one.uuid) && one.uuid === other.uuid) ||
  (Boolean(one.idNumber) && one.idNumber === other.idNumber) ||
  (Boolean(one.memberNumber) && one.memberNumber === other.memberNumber);

function withoutMember(people: readonly User[]): User[] {
  const { primaryUser } = Variables;
  const member = new User({
    idNumber: primaryUser?.idNumber,
    memberNumber: numberOnPlan(MedicalAidBloc.beneficiaryNumber),
  });
  return people.filter((person) => !isSamePerson(person, member));
}

const isFriend = ({ memberNumber }: User): boolean => !memberNumber;

/**
 * Friends, then the people on the plan. Friends can be chosen before the plan is read, so nobody may come above them later.
 * Who is added or removed stays in place.
 */
export function communityOf(added: readonly User[], plan: readonly User[]): User[] {
  const people = [...added.filter(isFriend), ...plan, ...added].map((person) => {
    const known = added.find((each) => isSamePerson(each, person));
    if (!known) return person;
    const onPlan = plan.find((dependant) => isSamePerson(known, dependant));
    // Somebody who has left the plan is treated like a friend.
    const memberNumber = onPlan?.memberNumber ?? null;
    return User.fromMap({ ...onPlan?.toMap(), ...removeNullValues(known.toMap()), memberNumber });
  });
  const isFirst = (person: User, place: number) => people.findIndex((each) => isSamePerson(each, person)) === place;
  return withoutMember(people.filter(isFirst));
}

interface Community {
  people: User[];
  /** Until the plan is read, its people are missing: the phone keeps too little of them to see a doctor. */
  isLoading: boolean;
  /** All that is known of somebody who was added on this phone. */
  detailsOf: (added: User) => User;
}

/** The member's people at this moment. If the plan can't be read, the page says so. */
export function useCommunity(): Community {
  const [, ...added] = useObserver(UserManagementBloc.usersStream);
  const [latest, tryAgain] = useLoaded(getPeopleOnPlan);
  // A new try leaves the list as it is.
  const [plan, setPlan] = useState(latest);
  if (latest !== 'loading' && latest !== plan) setPlan(latest);
  const isLoading = plan === 'loading';
  const isMissing = typeof plan === 'string';
  useStaleContent(isMissing && !isLoading ? plan : null, latest === 'loading' ? null : tryAgain);
  // Until the plan is read, what the phone keeps of its people stands in for it.
  const all = communityOf(added, isMissing ? added.filter((person) => !isFriend(person)) : plan);
  const people = isLoading ? all.filter(isFriend) : all;
  return { people, isLoading, detailsOf: (user) => people.find(({ uuid }) => uuid === user.uuid) ?? user };
}

export const FAMILY_TITLE = 'Friends and family';

/** The dependant code on the card. People outside the plan have none. */
export const codeOf = (person: User): string | null | undefined =>
  person === Variables.primaryUser ? MedicalAidBloc.beneficiaryNumber : person.memberNumber?.split('/')[1];

/** First names. People who share one also get their dependant code, or their surname if they are not on the plan. */
export const firstNames = (people: readonly User[]): string[] =>
  labelsOf(
    people,
    ({ firstName, username }) => toName(firstName ?? username),
    (person) => codeOf(person) || person.lastName || 'friend',
  );

export const fullName = ({ firstName, lastName, username }: User): string =>
  (firstName ? `${firstName} ${lastName ?? ''}`.trim() : username) ?? '';
