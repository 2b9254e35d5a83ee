import { useState } from 'react';
import { getAdmissions, getConsultations } from '../../../clients/health-record/history';
import { DetailsPage } from '../DetailsPage';
import { SectionTabs } from '../SectionTabs';
import { AdmissionDropdown } from './AdmissionDropdown';
import { ConsultationDropdown } from './ConsultationDropdown';
import { RecordHistory } from './RecordHistory';

const about = {
  icon: 'stethoscope',
  title: 'My Consultations',
  text: 'View your entire consultation history, including hospital admissions and procedures. Search past consultations, admissions and procedures by date range or name.',
} as const;

const ConsultationFullHistory = () => (
  <RecordHistory
    title="Consultation History"
    about={about}
    load={getConsultations}
    row={ConsultationDropdown}
    nameOf={({ name }) => name}
    words={{
      never: 'No consultation data has been added yet',
      none: 'No consultation data for this timeframe.',
      failure: 'Could not retrieve consultation data',
    }}
  />
);

const AdmissionFullHistory = () => (
  <RecordHistory
    title="Admission History"
    about={about}
    load={getAdmissions}
    row={AdmissionDropdown}
    nameOf={({ procedure }) => procedure}
    words={{
      never: 'No admission data has been added yet',
      none: 'No admission data for this timeframe.',
      failure: 'Could not retrieve admission data',
    }}
  />
);

const histories = { Consultations: ConsultationFullHistory, Admissions: AdmissionFullHistory };
type Tab = keyof typeof histories;
const tabs = Object.keys(histories) as Tab[];

function ConsultationAndAdmissionDetails({ first }: { first: Tab }) {
  const [tab, setTab] = useState(first);
  /** Part of the key, so that a tap on the open tab reloads it too. */
  const [taps, setTaps] = useState(0);
  const History = histories[tab];
  const choose = (next: Tab) => {
    setTab(next);
    setTaps(taps + 1);
  };
  return (
    <DetailsPage flush scrolls={false} tabs={<SectionTabs all={tabs} active={tab} onChoose={choose} />}>
      <History key={taps} />
    </DetailsPage>
  );
}

export const ConsultationHistory = () => <ConsultationAndAdmissionDetails first="Consultations" />;
export const AdmissionHistory = () => <ConsultationAndAdmissionDetails first="Admissions" />;
