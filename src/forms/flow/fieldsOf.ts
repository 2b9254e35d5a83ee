import type { PickedFile } from '../wizard/PickedFile';

type KeysOf<A, Kind> = { [K in keyof A]: A[K] extends Kind ? K : never }[keyof A] & string;

export type Fields<A extends object> = ReturnType<typeof fieldsOf<A>>;

/** The props for the blocks of a page, by the key of the answer. A block starts with the answer so far. */
export function fieldsOf<A extends object>(answers: Partial<A>, keep: (report: Partial<A>) => void) {
  const textOf = (name: KeysOf<A, string>) => answers[name] as string | undefined;
  const onChanged = (report: Readonly<Record<string, string>>) => keep(report as Partial<A>);
  return {
    /** Takes what a block reports. */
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
      const file = answers[name] as PickedFile | null | undefined;
      return {
        name,
        initialFiles: file ? [file] : null,
        onChanged: (report: Readonly<Record<string, readonly PickedFile[] | null>>) =>
          keep({ [name]: report[name]?.[0] ?? null } as Partial<A>),
      };
    },
  };
}
