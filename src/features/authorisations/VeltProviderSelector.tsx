import { getAdmittingProvider } from '../../clients/administrator/lookups';
import type { Doctor } from '../../clients/administrator/lookups/AdmittingProvider';
import { icons } from '../../core/icons';
import type { FormEntry } from '../../core/models/FormEntry';
import { type Asking, Nav } from '../../core/Nav';
import { toInitials } from '../../core/utils';
import type { Answers } from '../../forms/checkFields';
import { PracticeSearch } from './PracticeSearch';

const fields: readonly FormEntry[] = [
  { label: 'Doctor First name', name: 'names', hint: 'Ex. John', type: 'text' },
  { label: 'Doctor Surname', name: 'surname', hint: 'Ex. Smith', type: 'text' },
];

/** The administrator searches by surname and initials: "Smith/JP". */
const wordsOf = ({ names = '', surname = '' }: Answers): string =>
  names && surname ? [...surname.split(' '), toInitials(names)].filter(Boolean).join('/') : '';

export const VeltProviderSelector = () => (
  <PracticeSearch
    title="Provider"
    path={VeltProviderSelector.path}
    icon={icons.person}
    fields={fields}
    wordsOf={wordsOf}
    find={getAdmittingProvider}
  />
);

/** Null when the member goes back. */
VeltProviderSelector.choose = () => Nav.push(VeltProviderSelector.path, <VeltProviderSelector />);

VeltProviderSelector.path = '/velt-provider-selector' as Asking<Doctor>;
