import type { Day } from '../../core/days';
import type { PickedFile } from '../blocks/PickedFile';

type KeysOf<A, Kind> = { [K in keyof A]: A[K] extends Kind ? K : never }[keyof A] & string;
/** Neither days nor answers that are chosen from a list. */
type TextsOf<A> = { [K in keyof A]: string extends A[K] ? K : never }[keyof A] & string;

export type Fields<A extends object> = ReturnType<typeof fieldsOf<A>>;

/** The props for the blocks of a page, by the key of the answer. A block starts with the answer so far. */
export function fieldsOf<A extends object>(answers: Partial<A>, keep: (report: Partial<A>) => void) {
  const onChanged = (report: Readonly<Record<string, string>>) => keep(report as Partial<A>);
  return {
    /** Takes what a block reports. */
    keep,
    text: (name: TextsOf<A>) => ({ name, initialValue: answers[name] as string | undefined, onChanged }),
    date: (name: KeysOf<A, Day>) => ({ name, initialDate: answers[name] as Day | undefined, onChanged }),
    choice: <K extends KeysOf<A, string>>(name: K, options: readonly (A[K] & string)[]) => ({
      name,
      options,
      staysChosen: true,
      initialSelection: answers[name] ? [answers[name] as string] : [],
      onChanged: (report: Readonly<Record<string, readonly string[]>>) => {
        const chosen = report[name]?.[0];
        if (chosen) keep({ [name]: chosen } as Partial<A>);
      },
    }),
    document: (name: KeysOf<A, PickedFile | null>) => {
      const file = answers[name] as PickedFile | null | undefined;
      return {
        name,
        initialFiles: file ? [file] : null,
        onChanged: (report: Readonly<Record<string, readonly PickedFile[] | null>>) =>
          keep({ [name]: report[name]?.[0] ?? null } as Partial<A>),
      };
    },
    documents: (name: KeysOf<A, readonly PickedFile[] | null>) => ({
      name,
      allowMultiple: true,
      selectedLabel: 'Selected documents',
      initialFiles: answers[name] as readonly PickedFile[] | null | undefined,
      onChanged: (report: Readonly<Record<string, readonly PickedFile[] | null>>) => keep(report as Partial<A>),
    }),
  };
}
