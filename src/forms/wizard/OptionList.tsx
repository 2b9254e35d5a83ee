import { type ComponentProps, Fragment, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { boldText, getColor, largeText, mediumText, textStyleColor, xlargeText } from '../../core/style';
import { breakable } from '../../kit/breakable';
import { PrimaryOutlineButton } from '../../kit/buttons/PrimaryOutlineButton';
import { Text } from '../../kit/Text';
import { Touchable } from '../../kit/Touchable';
import { status } from '../../kit/theme/status';
import { moveFocus } from '../arrowKeys';
import { ChoiceMarker, optionBox } from '../ChoiceMarker';
import { chosenState } from '../chosenState';
import { useIsNarrow } from '../useIsNarrow';

export interface OptionLook {
  label?: string | null;
  options: readonly string[];
  /** One under each option. */
  subLabels?: readonly string[];
  /** Headings, by the index of the option below them. */
  sectionLabels?: Readonly<Record<number, string>>;
}

interface Props extends OptionLook {
  selection: readonly string[];
  allowMultiple?: boolean | null;
  /** Without it the list is disabled. */
  onPress?: (option: string) => void;
}

const KEY = 'MultipleChoiceWidget';

/** How many options stand there at first. A bank has a thousand branches, and phones take seconds for so many boxes. */
const ENOUGH = 50;

/** Options in boxes. Which of them are chosen is the owner's affair. */
export function OptionList({ label, options, subLabels, sectionLabels, selection, allowMultiple, onPress }: Props) {
  // Over one of several sections the label is no question, but the name of the first.
  const LabelText = sectionLabels ? SectionLabel : QuestionText;
  const isNarrow = useIsNarrow(options);
  const [count, setCount] = useState(() => Math.max(ENOUGH, options.indexOf(selection[0] ?? '') + 1));
  return (
    <View role="group" aria-label={label ?? undefined} onKeyDown={moveFocus()} style={styles.list}>
      {label && <LabelText text={label} />}
      {options.slice(0, count).map((option, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: two options may read the same
        <Fragment key={index}>
          {sectionLabels?.[index] && <SectionLabel text={sectionLabels[index]} />}
          <Option
            text={option}
            subLabel={subLabels?.[index]}
            isNarrow={isNarrow}
            isSelected={selection.includes(option)}
            allowMultiple={allowMultiple}
            onPress={onPress && (() => onPress(option))}
          />
        </Fragment>
      ))}
      {options.length > count && <PrimaryOutlineButton label="Show more" onPress={() => setCount(count + ENOUGH)} />}
    </View>
  );
}

const QuestionText = ({ text }: { text: string }) => <Text style={[largeText, boldText, styles.question]}>{text}</Text>;

const SectionLabel = ({ text }: { text: string }) => (
  <Text style={[mediumText, boldText, textStyleColor('App', 'color8'), styles.section]}>{text}</Text>
);

interface OptionProps extends ComponentProps<typeof ChoiceMarker> {
  text: string;
  subLabel?: string;
  /** The mark stands over the words. */
  isNarrow: boolean;
  onPress?: () => void;
}

function Option({ text, subLabel, isSelected, isNarrow, allowMultiple, onPress }: OptionProps) {
  const white = textStyleColor(KEY, 'color5');
  const filling = onPress ? getColor(KEY, 'accent2') : status.control.text;
  return (
    <Touchable
      label={null}
      onPress={onPress}
      {...chosenState(isSelected)}
      style={[
        styles.option,
        isNarrow && styles.narrow,
        !onPress && styles.disabled,
        isSelected && { backgroundColor: filling, borderColor: filling },
      ]}
    >
      <ChoiceMarker isSelected={isSelected} allowMultiple={allowMultiple} />
      <View style={isNarrow ? styles.under : styles.content}>
        <Text style={[xlargeText, boldText, isSelected && white]}>{breakable(text)}</Text>
        {subLabel && <Text style={isSelected ? white : textStyleColor(KEY, 'color8')}>{breakable(subLabel)}</Text>}
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  list: { gap: 10 },
  question: { marginBottom: 10 },
  section: { marginTop: 10 },
  option: optionBox,
  disabled: { backgroundColor: status.control.tint },
  narrow: { flexDirection: 'column', alignItems: 'flex-start', gap: 5 },
  content: { flex: 1, gap: 3 },
  under: { alignSelf: 'stretch', gap: 3 },
});
