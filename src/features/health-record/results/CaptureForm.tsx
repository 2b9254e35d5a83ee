import { useEffect, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { mayBeDone, type Result } from '../../../core/models/Result';
import { boldText, xlargeText } from '../../../core/style';
import { FieldError } from '../../../forms/FieldError';
import type { Submission } from '../../../forms/flow/Submission';
import { WideButtonPrimarySolid } from '../../../kit/buttons/WideButtonPrimarySolid';
import { Loader } from '../../../kit/health/Loader';
import { Text } from '../../../kit/Text';
import { captures, missingIn, type Typed } from './captures';
import type { IndicationType } from './indicators';
import { ValueBoxes } from './ValueBoxes';

interface Props {
  type: IndicationType;
  /** The values that the form opens with. */
  begun: Typed;
  send: (typed: Typed) => Submission;
  close: () => void;
}

/** Asks for one reading, sends it and shows the result. After a refusal the typed values are still there. */
export function CaptureForm({ type, begun, send, close }: Props) {
  const [typed, setTyped] = useState(begun);
  const [request, setRequest] = useState<Submission | null>(null);
  if (!request) return <Fields type={type} typed={typed} onType={setTyped} onAdd={() => setRequest(send(typed))} />;
  return <Ending request={request} onRetry={() => setRequest(null)} onDone={close} />;
}

interface FieldsProps {
  type: IndicationType;
  typed: Typed;
  onType: (typed: Typed) => void;
  onAdd: () => void;
}

function Fields({ type, typed, onType, onAdd }: FieldsProps) {
  const [missing, setMissing] = useState<string | null>(null);
  const { intro, rows, keyboard } = captures[type];
  const add = () => {
    Keyboard.dismiss();
    const found = missingIn(type, typed);
    setMissing(found);
    if (!found) onAdd();
  };
  return (
    <View style={styles.form}>
      <Text>{intro}</Text>
      {rows.map((row) => (
        <ValueBoxes key={row[0]?.type} fields={row} keyboard={keyboard} typed={typed} onType={onType} />
      ))}
      {missing && <FieldError id="missing" text={missing} />}
      <WideButtonPrimarySolid inForm sends label="Add" onPress={add} />
    </View>
  );
}

interface EndingProps {
  request: Submission;
  onRetry: () => void;
  onDone: () => void;
}

function Ending({ request, onRetry, onDone }: EndingProps) {
  const [result, setResult] = useState<Result | null>(null);
  useEffect(() => void request.answer.then(setResult), [request]);
  useEffect(() => {
    if (!result || result.status === 'signed out') return;
    const { promise: closed, resolve: close } = Promise.withResolvers<null>();
    void request.shown(closed);
    return () => close(null);
  }, [request, result]);
  if (!result) return <Loader />;
  const { status, message } = result;
  const [label, goOn] = mayBeDone(result) ? ['Done', onDone] : ['RETRY', onRetry];
  const onPress = () => {
    void request.told();
    goOn();
  };
  return (
    <View style={styles.form}>
      {status === 'unknown' && <Text style={[xlargeText, boldText]}>We cannot say yet</Text>}
      <Text aria-live="polite">{status === 'accepted' ? 'Your data has been added successfully' : message}</Text>
      <WideButtonPrimarySolid inForm label={label} onPress={onPress} />
    </View>
  );
}

const styles = StyleSheet.create({
  form: { gap: 20, paddingHorizontal: 20, paddingBottom: 20 },
});
