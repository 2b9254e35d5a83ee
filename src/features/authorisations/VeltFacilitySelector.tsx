import { getAdmittingFacility } from '../../clients/administrator/lookups';
import { icons } from '../../core/icons';
import type { FormEntry } from '../../core/models/FormEntry';
import { PracticeSearch } from './PracticeSearch';

const fields: readonly FormEntry[] = [
  {
    label: 'Enter facility name',
    name: 'searchString',
    hint: 'Enter facility name',
    type: 'text',
    textCapitalization: 'none',
  },
];

/** Closes with the chosen `Practice`. */
export const VeltFacilitySelector = () => (
  <PracticeSearch
    title="Facility"
    path={VeltFacilitySelector.path}
    kind="facility"
    icon={icons.shield}
    fields={fields}
    wordsOf={({ searchString = '' }) => searchString}
    find={getAdmittingFacility}
  />
);

VeltFacilitySelector.path = '/velt-facility-selector';
