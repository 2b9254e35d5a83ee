import { Activity, type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { OptionList } from './OptionList';
import { SwitchItemWidget } from './SwitchItemWidget';
import { BlockGroup } from './WizardForm';

/** "Yes" or "No"; what belongs to the question shows while the answer is "Yes". */
interface Box {
  kind: 'box';
}

/** A switch such as "Same as above"; what belongs to it shows while it is off. */
interface Switch {
  kind: 'switch';
  switchTitle: string;
}

type Props = (Box | Switch) & {
  /** Without it a question is not answered yet, and a switch is off. */
  initialValue?: boolean;
  children?: ReactNode;
  /** Without it the question is disabled. */
  onChanged?: (isOn: boolean) => void;
};

/** A question whose answer shows or hides what belongs to it. */
export function ToggleWidget({ initialValue, children, onChanged, ...question }: Props) {
  const [isShown, setIsShown] = useState(question.kind === 'switch' ? !initialValue : initialValue === true);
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
          initialValue={initialValue}
          onChanged={onChanged && (({ name = false }) => answer(name))}
        />
      ) : (
        <YesNo initialValue={initialValue} onAnswer={onChanged && answer} />
      )}
      {/* What was typed there stays, and is neither shown nor checked. */}
      <BlockGroup>
        <Activity mode={isShown ? 'visible' : 'hidden'}>{children}</Activity>
      </BlockGroup>
    </View>
  );
}

interface YesNoProps extends Pick<Props, 'initialValue'> {
  onAnswer?: (isYes: boolean) => void;
}

function YesNo({ initialValue, onAnswer }: YesNoProps) {
  const [answer, setAnswer] = useState(initialValue);
  const choose = (option: string) => {
    const isYes = option === 'Yes';
    if (isYes === answer) return;
    setAnswer(isYes);
    onAnswer?.(isYes);
  };
  const selection = answer === undefined ? [] : [answer ? 'Yes' : 'No'];
  return <OptionList options={['Yes', 'No']} selection={selection} onPress={onAnswer && choose} />;
}

const styles = StyleSheet.create({ toggle: { gap: 20 } });
