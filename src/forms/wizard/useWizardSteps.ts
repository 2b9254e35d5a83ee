import { type ReactNode, useCallback, useRef, useState } from 'react';
import type { Answers } from '../checkFields';

/** The page to show next, or -1 to stay, and optionally a new description for it. */
export type NextPage = readonly [page: number, description?: ReactNode];

export interface WizardOwner {
  initialValues?: Answers;
  /** Receives all answers after the last page. Further taps do nothing until the returned promise settles. */
  callback?: (answers: Answers) => unknown;
  /** Chooses the next page. Receives the current one and all answers so far. */
  onNext?: (page: number, answers: Answers) => Promise<NextPage>;
}

interface Way {
  readonly page: number;
  /** The pages before this one, with their answers. Going back removes a page from the list. */
  readonly done: readonly { readonly page: number; readonly answers: Answers }[];
  readonly startValues: Answers;
  /** The descriptions that the owner has replaced. */
  readonly descriptions: Readonly<Record<number, ReactNode>>;
}

const forward = (way: Way, answers: Answers, startValues: Answers, [page, ...description]: NextPage): Way => ({
  page,
  done: [...way.done, { page: way.page, answers }],
  startValues,
  descriptions: description.length > 0 ? { ...way.descriptions, [page]: description[0] } : way.descriptions,
});

const backward = (way: Way, startValues: Answers): Way => ({
  ...way,
  page: way.done.at(-1)?.page ?? way.page,
  done: way.done.slice(0, -1),
  startValues,
});

/** The member's path through a wizard. Each page starts with everything that was typed before, valid or not. */
export function useWizardSteps(pageCount: number, { initialValues = {}, callback, onNext }: WizardOwner) {
  const [way, setWay] = useState<Way>({ page: 0, done: [], startValues: initialValues, descriptions: {} });
  const typed = useRef(initialValues);

  const remember = (answers: Answers) => {
    typed.current = { ...typed.current, ...answers };
  };

  const finish = async (answers: Answers) => {
    const all: Answers = Object.assign({}, ...way.done.map((done) => done.answers), answers);
    if (callback && way.page === pageCount - 1) return callback(all);
    const next = await onNext?.(way.page, all);
    if (!next || next[0] < 0) return;
    // Unless the member has gone back meanwhile.
    setWay((now) => (now === way ? forward(way, answers, typed.current, next) : now));
  };

  const back = useCallback(() => setWay((now) => backward(now, typed.current)), []);
  return { way, remember, finish, back };
}
