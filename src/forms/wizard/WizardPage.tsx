import { type ReactNode, useEffect, useRef, useState } from 'react';
import { type HostInstance, StyleSheet, View } from 'react-native';
import type { FormEntry } from '../../core/models/FormEntry';
import { textStyleColor } from '../../core/style';
import { getString } from '../../core/Variables';
import { WideButtonPrimarySolid } from '../../kit/buttons/WideButtonPrimarySolid';
import { useScrollIntoView } from '../../kit/Page';
import { Text } from '../../kit/Text';
import { useAnnouncement } from '../../kit/useAnnouncement';
import { useStepBack } from '../../kit/useBack';
import { CustomForm } from '../CustomForm';
import type { Answers } from '../checkFields';
import { withoutRing } from '../FieldFrame';
import type { FormOwner } from '../FormState';
import type { KeloFormsData } from './KeloFormsData';
import { useWizardSteps, type WizardOwner } from './useWizardSteps';

interface Props extends WizardOwner, Pick<FormOwner, 'asyncValidator'> {
  pages: readonly KeloFormsData[];
}

/** A date may stay empty. */
const isFilled = (fields: readonly FormEntry[], answers: Answers): boolean =>
  fields.every(({ name, type }) => type === 'date' || answers[name]);

/** A form spread over several steps. The back button of the surrounding `Page` leads to the previous step. */
export function WizardPage({ pages, asyncValidator, ...owner }: Props) {
  const { way, remember, finish, back } = useWizardSteps(pages.length, owner);
  /** The same as `way` while all fields of this step are filled. */
  const [filledAt, setFilledAt] = useState<object | null>(null);
  const top = useArrival(way);
  useStepBack(way.done.length > 0 ? back : undefined);

  const page = pages[way.page];
  const description = way.descriptions[way.page] ?? page?.description;
  const live = useAnnouncement(description);
  if (!page) throw new Error(`The wizard has no page ${way.page}`);
  const look = (answers: Answers) => {
    remember(answers);
    setFilledAt(isFilled(page.forms, answers) ? way : null);
  };
  // Invalid answers show the button too. A tap on it reveals the error in the field that still has the focus.
  const next = (save: () => void) => (
    <View style={styles.next}>
      {filledAt === way && <WideButtonPrimarySolid inForm label={getString().next} onPress={save} />}
    </View>
  );
  return (
    <>
      <View ref={top} tabIndex={-1} {...live} style={styles.description}>
        <Description>{description}</Description>
      </View>
      <CustomForm
        // Each step is a new form.
        key={way.done.length}
        fields={page.forms}
        initialValues={way.startValues}
        needsAll
        asyncValidator={asyncValidator}
        onDataChanged={look}
        bottomBuilder={next}
        callback={finish}
      />
    </>
  );
}

/** Scrolls to the top of each new step and focuses it. */
function useArrival(way: object) {
  const reveal = useScrollIntoView();
  const top = useRef<HostInstance>(null);
  const arrivedAt = useRef(way);
  useEffect(() => {
    if (arrivedAt.current === way) return;
    arrivedAt.current = way;
    top.current?.focus();
    reveal(top.current);
  }, [way, reveal]);
  return top;
}

const Description = ({ children }: { children: ReactNode }) =>
  typeof children === 'string' ? <Text style={textStyleColor('WizardPage', 'color8')}>{children}</Text> : children;

const styles = StyleSheet.create({
  description: { ...withoutRing, marginBottom: 20 },
  // Keeps its height while there is no button.
  next: { minHeight: 56, marginTop: 10 },
});
