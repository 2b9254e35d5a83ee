import { useState } from 'react';
import { formatDay } from '../../core/days';
import { icons } from '../../core/icons';
import { Nav } from '../../core/Nav';
import { getString } from '../../core/Variables';
import { StepTabs } from '../../forms/pickers/StepTabs';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { LoadState } from '../../kit/Load';
import { ListHeaderWidget } from '../../kit/lists/ListHeaderWidget';
import { ListRow } from '../../kit/lists/ListRow';
import { RowList } from '../../kit/lists/RowList';
import { Page } from '../../kit/Page';
import { EmptySection } from '../../kit/prompts/EmptySection';
import { IncompleteNote } from '../../kit/prompts/IncompleteNote';
import { getMedications, getPastMedications, startOf } from './courses';
import { nextTimestamp, pastDoses } from './doses';
import { ManageMedicationWidget } from './ManageMedicationWidget';
import { MedicationDetailsPage } from './MedicationDetailsPage';
import type { Medicines } from './MedicationManagerBloc';
import type { Course } from './MedicationSchedule';
import { countOutcomes } from './outcomes';
import { medicineOf } from './people';
import { useMedicines } from './useMedicines';

/** Current and past medicine, in two tabs. */
export function MedicationListPage() {
  const { medicationList, current, history } = getString();
  const [medicines, tryAgain] = useMedicines();
  const [tab, setTab] = useState(0);
  const tabs = <StepTabs titles={[current, history]} open={tab} onOpen={setTab} />;
  return (
    <Page flush scrolls={false} appBar={<AppBarWidget title={medicationList} showHelpButton={false} bottom={tabs} />}>
      {typeof medicines === 'string' ? (
        <LoadState state={medicines} onRetry={tryAgain} />
      ) : (
        <Courses key={tab} {...medicines} isPast={tab === 1} />
      )}
    </Page>
  );
}

function Courses({ courses, unread, isPast }: Medicines & { isPast: boolean }) {
  const { medicationYouAreCurrentlyTaking, medicationYouHaveCompleted, noMedicationFound, addMedication } = getString();
  const shown = isPast ? getPastMedications(courses) : getMedications(courses);
  if (shown.length === 0) {
    return (
      <EmptySection
        message={unread || noMedicationFound}
        label={addMedication}
        onPress={() => void Nav.push('/add-medication')}
      />
    );
  }
  return (
    <RowList
      items={shown}
      keyOf={({ plan }) => plan.id}
      header={
        <>
          {unread && <IncompleteNote message={unread} />}
          <ListHeaderWidget subtitle={isPast ? medicationYouHaveCompleted : medicationYouAreCurrentlyTaking} />
        </>
      }
      row={(course) => (
        <ListRow
          sharesIcon
          icon={icons.pill}
          title={medicineOf(course.plan)}
          description={isPast ? countOutcomes(pastDoses(course)) : stateOf(course)}
          wayOn={isPast ? undefined : 'MANAGE'}
          onPress={() => void (isPast ? MedicationDetailsPage.nav(course) : ManageMedicationWidget.nav(course))}
        />
      )}
    />
  );
}

/** Tells two current courses of the same medicine apart. */
function stateOf(course: Course): string {
  const start = startOf(course.recurrence);
  if (start) return `From ${formatDay(start)}`;
  const end = nextTimestamp(course) < Infinity ? '' : 'No dose left';
  return [end, countOutcomes(pastDoses(course))].filter(Boolean).join(': ');
}
