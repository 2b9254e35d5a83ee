import X from 'lucide-react-native/icons/x';
import { type ComponentProps, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Constants } from '../../core/Constants';
import { DateUtil } from '../../core/dates';
import { logData } from '../../core/log/usageLog';
import { usePage } from '../../core/Nav';
import { boldText, colour, largeText } from '../../core/style';
import { getString, Variables } from '../../core/Variables';
import { oneAtATime } from '../../forms/oneAtATime';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { WideButtonPrimarySolid } from '../../kit/buttons/WideButtonPrimarySolid';
import { HeaderBand } from '../../kit/HeaderBand';
import { IconButton } from '../../kit/IconButton';
import { LoadState, useLoaded } from '../../kit/Load';
import { LoadingPage } from '../../kit/loading/LoadingPage';
import { Page } from '../../kit/Page';
import { AlertPage } from '../../kit/prompts/AlertPage';
import { EmptySection } from '../../kit/prompts/EmptySection';
import { IncompleteNote } from '../../kit/prompts/IncompleteNote';
import { Text } from '../../kit/Text';
import { AvatarWidget } from '../../kit/user/AvatarWidget';
import { type Task, useTask } from '../../kit/useTask';
import { CourseCompleteWidget } from './CourseCompleteWidget';
import { remindersAreSeen } from './checkReminders';
import { openDoses } from './courses';
import { type DoseAnswers, DoseGroup } from './DoseGroup';
import { type Dose, isLast } from './doses';
import { MedicationManagerBloc, type Medicines } from './MedicationManagerBloc';

const PATH = '/reminder-page';

/** Doses by heading, the latest first. */
function groupsOf(doses: readonly Dose[]): Map<string, Dose[]> {
  const groups = new Map<string, Dose[]>();
  for (const dose of doses.toReversed()) {
    const isOld = Date.now() - dose.timestamp > Constants.hour;
    const heading = isOld ? 'Latest reminders' : DateUtil.timestampToDate(dose.timestamp);
    groups.set(heading, [...(groups.get(heading) ?? []), dose]);
  }
  return groups;
}

/** Stores the answers and thanks the member. If a course has ended, a chat asks how she feels. */
async function saveAnswers(answers: DoseAnswers, { commit }: Task): Promise<boolean> {
  const { saving, saved, thankYouForTakingYourMeds, sure } = getString();
  if (!(await commit(() => MedicationManagerBloc.actionReminders(answers), saving))) {
    await AlertPage.showFailure();
    return false;
  }
  void logData(PATH, '/took-medicine');
  const hasTaken = [...answers.values()].includes('taken');
  await AlertPage.show(saved, hasTaken ? thankYouForTakingYourMeds : '', [sure], { success: true });
  const finished = [...answers.keys()].filter(isLast).map(({ medicationSchedule }) => medicationSchedule);
  if (finished.length > 0) {
    void logData(PATH, '/finished-course');
    await CourseCompleteWidget.show(finished);
  }
  return true;
}

/** Closes the reminder page that was opened before. It would still ask about doses that are answered here. */
let closeEarlier = (): void => {};

/** Asks whether today's doses were taken. */
export function ReminderPage() {
  const { close } = usePage();
  const { myMeds, done } = getString();
  const task = useTask();
  const [once] = useState(oneAtATime);
  // Not reloaded while the page is open: the answers refer to these very objects.
  const [medicines, tryAgain] = useLoaded(MedicationManagerBloc.getAllMedications, null, 'once');
  const [answers, setAnswers] = useState<DoseAnswers>(new Map());
  useEffect(() => {
    closeEarlier();
    closeEarlier = close;
    remindersAreSeen();
  }, [close]);

  const answer = (dose: Dose, said: 'taken' | 'skipped' | null) => {
    const others = [...answers].filter(([each]) => each !== dose);
    setAnswers(new Map(said ? [...others, [dose, said]] : others));
  };
  const finish = async () => {
    if (await saveAnswers(answers, task)) close();
  };
  const isMissing = typeof medicines === 'string';
  return (
    <LoadingPage task={task}>
      <Page
        scrolls={!isMissing}
        flush={isMissing}
        appBar={
          <AppBarWidget
            title={myMeds}
            leading={<IconButton icon={X} label="Close" color={colour('onDark')} onPress={() => close()} />}
          />
        }
        band={!isMissing && <Person />}
        pinned={answers.size > 0 && <WideButtonPrimarySolid label={done} onPress={() => void once(finish)} />}
      >
        {isMissing ? (
          <LoadState state={medicines} onRetry={tryAgain} />
        ) : (
          <Due medicines={medicines} answers={answers} onAnswer={answer} />
        )}
      </Page>
    </LoadingPage>
  );
}

function Person() {
  const { primaryUser } = Variables;
  return (
    <HeaderBand>
      <AvatarWidget user={primaryUser} size={94} />
      <Text style={[boldText, { color: colour('onDark') }]}>{primaryUser?.username ?? primaryUser?.firstName}</Text>
    </HeaderBand>
  );
}

interface DueProps extends Omit<ComponentProps<typeof DoseGroup>, 'heading' | 'doses'> {
  medicines: Medicines;
}

function Due({ medicines: { courses, unread }, ...group }: DueProps) {
  const [groups] = useState(() => groupsOf(openDoses(courses)));
  if (groups.size === 0) return <EmptySection message={unread || 'There is no medicine to mark right now'} />;
  return (
    <View style={styles.due}>
      {unread && (
        <View style={styles.toEdges}>
          <IncompleteNote message={unread} />
        </View>
      )}
      <Text style={[largeText, boldText, styles.centred]}>{getString().tapToTakeYourMeds}</Text>
      {[...groups].map(([heading, due]) => (
        <DoseGroup key={heading} heading={heading} doses={due} {...group} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  due: { gap: 20 },
  // The note has a side margin of its own.
  toEdges: { marginHorizontal: -20 },
  centred: { textAlign: 'center' },
});
