import { Activity, type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { OptionList } from './OptionList';
import { SwitchItemWidget } from './SwitchItemWidget';
import { BlockGroup } from './WizardForm';

type Answer = 'Yes' | 'No';
const answers: readonly Answer[] = ['Yes', 'No'];

/** "Yes" or "No". The children are shown while the answer is "Yes". */
interface Box {
  kind: 'box';
  initialSelection?: readonly Answer[];
}

/** A switch such as "Same as above". The children are shown while it is off. */
interface Switch {
  kind: 'switch';
  switchTitle: string;
  initialValue?: boolean;
}

type Props = (Box | Switch) & {
  children?: ReactNode;
  /** Without it the question is disabled. */
  onChanged?: (isOn: boolean) => void;
};

const showsAtFirst = (question: Box | Switch): boolean =>
  question.kind === 'switch' ? !question.initialValue : question.initialSelection?.[0] === 'Yes';

/** A question that shows or hides its children. */
export function ToggleWidget({ children, onChanged, ...question }: Props) {
  const [isShown, setIsShown] = useState(() => showsAtFirst(question));
  const answer = (isOn: boolean) => {
    setIsShown(question.kind === 'switch' ? !isOn : isOn);
    onChanged?.(isOn);
  };
  return (
    <View style={styles.toggle}>
      {question.kind === 'switch' ? (
        <SwitchItemWidget
          name="name"
          caption={question.switchTitle}
          initialValue={question.initialValue}
          onChanged={onChanged && (({ name = false }) => answer(name))}
        />
      ) : (
        <YesNo {...question} onAnswer={onChanged && answer} />
      )}
      {/* Hidden fields keep their text, and are not validated. */}
      <BlockGroup>
        <Activity mode={isShown ? 'visible' : 'hidden'}>{children}</Activity>
      </BlockGroup>
    </View>
  );
}

interface YesNoProps extends Omit<Box, 'kind'> {
  onAnswer?: (isYes: boolean) => void;
}

function YesNo({ initialSelection = [], onAnswer }: YesNoProps) {
  const [selection, setSelection] = useState<readonly string[]>(initialSelection);
  const choose = (option: string) => {
    if (selection.includes(option)) return;
    setSelection([option]);
    onAnswer?.(option === 'Yes');
  };
  return <OptionList options={answers} selection={selection} onPress={onAnswer && choose} />;
}

const styles = StyleSheet.create({ toggle: { gap: 20 } });
