import {
  AdmissionProcedure,
  ChronicCondition,
  PathologyItem,
  ProcedureCollection,
} from '../../../clients/health-record/history/entries';
import type { Example } from '../../../kit/gallery/Example';
import { AdmissionDropdown } from './AdmissionDropdown';
import { ChronicConditionsDropdown } from './ChronicConditionsDropdown';
import { ConsultationDropdown } from './ConsultationDropdown';
import { HistoryFilter } from './HistoryFilter';
import { PathologyDropdown } from './PathologyDropdown';

const consultation = ProcedureCollection.fromMap({
  name: 'DR B NKOSI',
  providerType: 'General practitioner',
  data: [
    { type: 'virtual', diagnosis: 'ACUTE BRONCHITIS', icd10Code: 'J20.9', date: '2026-11-03' },
    { type: 'by letter' },
  ],
});

/** Entries of the health record for the gallery page, some with missing data. */
export const examples = (): Example[] => [
  { name: 'HistoryFilter', example: <HistoryFilter onPeriod={() => {}} onSearch={() => {}} /> },
  { name: 'ConsultationDropdown', example: <ConsultationDropdown {...consultation} /> },
  { name: 'AdmissionDropdown, nothing known', example: <AdmissionDropdown {...AdmissionProcedure.fromMap({})} /> },
  {
    name: 'ChronicConditionsDropdown, no medicine',
    example: <ChronicConditionsDropdown {...ChronicCondition.fromMap({ diagnosis: 'Asthma' })} />,
  },
  {
    name: 'PathologyDropdown',
    example: <PathologyDropdown {...PathologyItem.fromMap({ name: 'KIDNEY FUNCTION', date: '2026-11-03' })} />,
  },
];
