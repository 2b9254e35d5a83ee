import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { revokeVeltConsent, saveConsent } from '../../clients/administrator/consents';
import type { Policy } from '../../clients/administrator/consents/VeltConsent';
import { VeltConsentStates } from '../../clients/administrator/consents/VeltUserConsent';
import { usePage } from '../../core/Nav';
import { Observer } from '../../core/Observer';
import { getColor, xlargeText } from '../../core/style';
import { getString } from '../../core/Variables';
import { RadioButtons } from '../../forms/pickers/RadioButtons';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { WideButtonPrimarySolid } from '../../kit/buttons/WideButtonPrimarySolid';
import { LoadingPage } from '../../kit/loading/LoadingPage';
import { Page } from '../../kit/Page';
import { AlertPage } from '../../kit/prompts/AlertPage';
import { Text } from '../../kit/Text';
import { MedicalAidBloc } from '../member';

const OPTIONS = ['Yes', 'No'];

interface Props {
  policy: Policy;
  /** What the member is about to do: to consent, or to take the consent back. */
  wanted: 'active' | 'rejected';
}

/** The questions of one policy. Closes with the policy's name once the answers are saved. */
export function VeltConsentPage({ policy, wanted }: Props) {
  const { close } = usePage();
  const [loading] = useState(() => new Observer<string | null>(null));
  const [answers, setAnswers] = useState<ReadonlyMap<string, boolean>>(new Map());
  const questions = policy.item ?? [];
  const name = policy.name ?? '';

  const save = async () => {
    const { beneficiaryNumber, memberNumber } = MedicalAidBloc;
    loading.setValue(getString().loading);
    const given = [...answers].map(([sequence, granted]) => ({ sequence, granted }));
    const { success, message } = await (wanted === VeltConsentStates.rejected
      ? revokeVeltConsent(beneficiaryNumber, memberNumber, name)
      : saveConsent(beneficiaryNumber, memberNumber, name, given));
    loading.setValue(null);
    if (success) close(name);
    else await AlertPage.show(getString().error, message ?? '', [getString().ok], { success: false });
  };

  const isComplete = answers.size >= questions.length;
  return (
    <LoadingPage observer={loading}>
      <Page
        appBar={
          <AppBarWidget title={name} showHelpButton={false} backgroundColor={getColor('VeltConsentPage', 'color1')} />
        }
        pinned={isComplete && <WideButtonPrimarySolid label="SAVE" onPress={() => void save()} />}
      >
        {questions.map(({ sequence, question }, index) => (
          <View key={sequence ?? index} style={styles.question}>
            <Text style={xlargeText}>{question}</Text>
            <View style={styles.options}>
              <RadioButtons
                label={question ?? ''}
                options={OPTIONS}
                callback={(option) => setAnswers(new Map(answers).set(sequence ?? '', option === 0))}
              />
            </View>
          </View>
        ))}
      </Page>
    </LoadingPage>
  );
}

const styles = StyleSheet.create({
  question: { gap: 10, paddingVertical: 15 },
  options: { alignItems: 'flex-end' },
});
