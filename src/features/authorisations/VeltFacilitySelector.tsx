import { getAdmittingFacility } from '../../clients/administrator/lookups';
import type { Hospital } from '../../clients/administrator/lookups/AdmittingProvider';
import { icons } from '../../core/icons';
import type { FormEntry } from '../../core/models/FormEntry';
import { type Asking, Nav } from '../../core/Nav';
import { PracticeSearch } from './PracticeSearch';

const fields: readonly FormEntry[] = [
  { label: 'Enter facility name', name: 'searchString', hint: 'Enter facility name', type: 'text' },
];

export const VeltFacilitySelector = () => (
  <PracticeSearch
    title="Facility"
    path={VeltFacilitySelector.path}
    icon={icons.shield}
    fields={fields}
    wordsOf={({ searchString = '' }) => searchString}
    find={getAdmittingFacility}
  />
);

/** Null when the member goes back. */
VeltFacilitySelector.choose = () => Nav.push(VeltFacilitySelector.path, <VeltFacilitySelector />);

VeltFacilitySelector.path = '/velt-facility-selector' as Asking<Hospital>;
