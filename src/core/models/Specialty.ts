import { type Kind, list, nested, record, text } from '../records';

/** Never sent: the back ends know which sub-specialties belong to a specialty. */
const subSpecialties: Kind<Specialty[] | null> = {
  read: (value, where) => list(nested(Specialty)).read(value, where),
  write: () => undefined,
};

export class Specialty extends record({ name: text, code: text, subSpecialties }) {}
