import { type Kind, list, nested, record, text } from '../records';

/** Read only: whoever is sent a speciality knows what belongs to it. */
const subSpecialties: Kind<Specialty[] | null> = {
  read: (value, where) => list(nested(Specialty)).read(value, where),
  write: () => undefined,
};

/** What a doctor is trained in. */
export class Specialty extends record({ name: text, code: text, subSpecialties }) {}
