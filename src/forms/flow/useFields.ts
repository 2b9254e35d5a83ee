import type { PickedFile } from '../wizard/PickedFile';
import type { Answering } from './Flow';
import { useAnswers } from './useAnswers';

type KeysOf<A, Kind> = { [K in keyof A]: A[K] extends Kind ? K : never }[keyof A] & string;

/** The props for the blocks of a page, by the key of the answer. A block starts with the saved answer. */
export function useFields<A extends object>(flow: Answering<A>, shown?: Partial<A>) {
  const keep = useAnswers(flow, shown);
  const textOf = (name: KeysOf<A, string>) => flow.getData(name) as string | undefined;
  const onChanged = (report: Readonly<Record<string, string>>) => keep(report as Partial<A>);
  return {
    keep,
    text: (name: KeysOf<A, string>) => ({ name, initialValue: textOf(name), onChanged }),
    date: (name: KeysOf<A, string>) => ({ name, initialDate: textOf(name), onChanged }),
    choice: (name: KeysOf<A, string>) => ({
      name,
      staysChosen: true,
      initialSelection: textOf(name) ? [textOf(name) as string] : [],
      onChanged: (report: Readonly<Record<string, readonly string[]>>) => {
        const chosen = report[name]?.[0];
        if (chosen) keep({ [name]: chosen } as Partial<A>);
      },
    }),
    document: (name: KeysOf<A, PickedFile | null>) => {
      const file = flow.getData(name) as PickedFile | null | undefined;
      return {
        name,
        initialFiles: file ? [file] : null,
        onChanged: (report: Readonly<Record<string, readonly PickedFile[] | null>>) =>
          keep({ [name]: report[name]?.[0] ?? null } as Partial<A>),
      };
    },
  };
}
