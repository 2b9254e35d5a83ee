import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Policy } from '../../clients/administrator/consents/VeltConsent';
import type { Consent } from '../../clients/administrator/consents/VeltUserConsent';
import { DateUtil, timestampOf } from '../../core/dates';
import { usePage } from '../../core/Nav';
import { boldText, getColor, largeText, textStyleColor } from '../../core/style';
import { useSubmit } from '../../forms/flow/useSubmit';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { WideButtonPrimarySolid } from '../../kit/buttons/WideButtonPrimarySolid';
import { LoadingPage } from '../../kit/loading/LoadingPage';
import { Page } from '../../kit/Page';
import { Text } from '../../kit/Text';
import { isGiven, wordsOf } from './answerTo';
import { RadioButtons } from './RadioButtons';
import { consent } from './submitConsent';

const OPTIONS = ['Yes', 'No'];

interface Props {
  policy: Policy;
  /** Her current answer. If it is a consent, saving withdraws it unless she says "Yes" again. */
  answer?: Consent;
  /** Also called when the page has been closed before the answer came. */
  onSaved: () => void;
}

/** Her current answer with its date, and how to withdraw a consent. */
function standing(answer: Consent | undefined, hasQuestions: boolean): string | null {
  const words = wordsOf(answer);
  const start = answer?.period?.start;
  const since = start ? ` since ${DateUtil.timestampToDate(timestampOf(start))}` : '';
  const wayBack = hasQuestions ? ' To withdraw it, answer "No".' : ' When you save, it is withdrawn.';
  return words && `${words}${since}.${isGiven(answer) ? wayBack : ''}`;
}

/** What her answers come to; null if she grants only a part. Whoever had granted it all then says "No". */
function grantIn(given: readonly { granted: boolean }[], hasConsent: boolean): boolean | null {
  if (given.length === 0) return !hasConsent;
  if (given.every(({ granted }) => granted)) return true;
  return !hasConsent && given.some(({ granted }) => granted) ? null : false;
}

export function VeltConsentPage({ policy, answer, onSaved }: Props) {
  const { close } = usePage();
  const [answers, setAnswers] = useState<ReadonlyMap<string, boolean>>(new Map());
  const questions = policy.item ?? [];
  const name = policy.name ?? '';
  const given = [...answers].map(([sequence, granted]) => ({ sequence, granted }));
  const isGranted = grantIn(given, isGiven(answer));
  // Names it: she may have changed her mind while it was sent.
  const word = isGranted === null ? 'answer' : `answer "${isGranted ? 'Yes' : 'No'}"`;
  const what = `${word} about "${policy.title ?? name}"`;
  const { task, send } = useSubmit(consent, { accepted: `Your ${what} is saved.` });

  const save = async () => {
    const isWithdrawn = isGiven(answer) && !isGranted;
    if (!(await send({ what, policy: name, isGranted, isWithdrawn, given }))) return;
    close();
    onSaved();
  };

  const state = standing(answer, questions.length > 0);
  const isComplete = answers.size >= questions.length;
  return (
    <LoadingPage task={task}>
      <Page
        appBar={
          <AppBarWidget title={name} showHelpButton={false} backgroundColor={getColor('VeltConsentPage', 'color1')} />
        }
        pinned={isComplete && <WideButtonPrimarySolid sends label="SAVE" onPress={() => void save()} />}
      >
        <Text heading={2} style={[boldText, textStyleColor('VeltConsentPage', 'color8')]}>
          {policy.title}
        </Text>
        {state && <Text>{state}</Text>}
        {questions.map(({ sequence, question }, index) => (
          <View key={sequence ?? index} style={styles.question}>
            <Text style={[largeText, boldText]}>{question}</Text>
            <RadioButtons
              label={question ?? ''}
              options={OPTIONS}
              callback={(option) => setAnswers(new Map(answers).set(sequence ?? '', option === 0))}
            />
          </View>
        ))}
      </Page>
    </LoadingPage>
  );
}

const styles = StyleSheet.create({ question: { gap: 15, paddingVertical: 15 } });
