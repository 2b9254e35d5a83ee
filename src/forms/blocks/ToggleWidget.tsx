import { Activity, type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BlockGroup } from './BlocksForm';
import { MultipleChoiceWidget } from './MultipleChoiceWidget';
import { SwitchItemWidget } from './SwitchItemWidget';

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
        <MultipleChoiceWidget
          staysChosen
          name="answer"
          options={answers}
          initialSelection={question.initialSelection}
          onChanged={onChanged && ((report) => answer(report.answer?.[0] === 'Yes'))}
        />
      )}
      {/* Hidden fields keep their text, and are not validated. */}
      <BlockGroup>
        <Activity mode={isShown ? 'visible' : 'hidden'}>{children}</Activity>
      </BlockGroup>
    </View>
  );
}

const styles = StyleSheet.create({ toggle: { gap: 20 } });
