import { type ComponentProps, Fragment, type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { boldText, colour, getColor, mediumText, textStyleColor, xlargeText } from '../../core/style';
import { PrimaryOutlineButton } from '../../kit/buttons/PrimaryOutlineButton';
import { breakAtSlashes } from '../../kit/lineBreaks';
import { useRowGuard } from '../../kit/TapGuard';
import { Text } from '../../kit/Text';
import { Touchable } from '../../kit/Touchable';
import { status } from '../../kit/theme/status';
import { moveFocus } from '../arrowKeys';
import { ChoiceMarker, narrowBox, optionBox } from '../ChoiceMarker';
import { selectedState } from '../selectedState';
import { useIsNarrow } from '../useIsNarrow';

export interface OptionLook {
  label?: string | null;
  labelStyle?: TextStyle;
  options: readonly string[];
  /** One below each option. */
  subLabels?: readonly string[];
  /** Headings, by the index of the option below them. */
  sectionLabels?: Readonly<Record<number, string>>;
  /** Draws an option in place of its text. Screen readers still read the text. */
  optionBuilder?: (index: number, isSelected: boolean) => ReactNode;
  selectedColor?: string;
  selectedTextStyle?: StyleProp<TextStyle>;
}

interface Props extends OptionLook {
  selection: readonly string[];
  allowMultiple?: boolean | null;
  /** Without it the list is disabled. */
  onPress?: (option: string) => void;
}

const KEY = 'MultipleChoiceWidget';

/** How many options to show at first. A bank has a thousand branches, which take seconds to draw on a phone. */
const ENOUGH = 50;

/** Options in boxes. The owner keeps the selection. */
export function OptionList({ label, labelStyle, selection, onPress, sectionLabels, ...look }: Props) {
  const isNarrow = useIsNarrow(look.options);
  useRowGuard(look.options);
  const [count, setCount] = useState(() => Math.max(ENOUGH, look.options.indexOf(selection[0] ?? '') + 1));
  return (
    <View role="group" aria-label={label ?? undefined} onKeyDown={moveFocus()} style={styles.list}>
      {label &&
        // With sections, this is the heading of the first one.
        (sectionLabels ? <SectionLabel text={label} /> : <Text style={[boldText, labelStyle]}>{label}</Text>)}
      {look.options.slice(0, count).map((option, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: two options may read the same
        <Fragment key={index}>
          {sectionLabels?.[index] && <SectionLabel text={sectionLabels[index]} />}
          <Option
            {...look}
            index={index}
            isNarrow={isNarrow}
            isSelected={selection.includes(option)}
            onPress={onPress && (() => onPress(option))}
          />
        </Fragment>
      ))}
      {look.options.length > count && (
        <PrimaryOutlineButton label="Show more" onPress={() => setCount(count + ENOUGH)} />
      )}
    </View>
  );
}

const SectionLabel = ({ text }: { text: string }) => (
  <Text style={[mediumText, boldText, { color: colour('hint') }, styles.section]}>{text}</Text>
);

interface OptionProps
  extends ComponentProps<typeof ChoiceMarker>,
    Omit<OptionLook, 'label' | 'labelStyle' | 'sectionLabels'> {
  index: number;
  /** The mark stands above the text. */
  isNarrow: boolean;
  onPress?: () => void;
}

function Option({ index, isSelected, isNarrow, onPress, options, subLabels, optionBuilder, ...rest }: OptionProps) {
  const { selectedColor = getColor(KEY, 'accent2'), selectedTextStyle, allowMultiple } = rest;
  const text = options[index] ?? '';
  const subLabel = subLabels?.[index];
  const white = textStyleColor(KEY, 'color5');
  const filling = onPress ? selectedColor : status.control.text;
  return (
    <Touchable
      label={optionBuilder ? text : null}
      onPress={onPress}
      {...selectedState(isSelected)}
      style={[
        styles.option,
        isNarrow && narrowBox,
        !onPress && styles.disabled,
        isSelected && { backgroundColor: filling, borderColor: filling },
      ]}
    >
      <ChoiceMarker isSelected={isSelected} allowMultiple={allowMultiple} />
      <View style={isNarrow ? styles.under : styles.content}>
        {optionBuilder?.(index, isSelected) ?? (
          <>
            <Text style={[xlargeText, boldText, isSelected && [white, selectedTextStyle]]}>{breakAtSlashes(text)}</Text>
            {subLabel && (
              <Text style={isSelected ? white : textStyleColor(KEY, 'color8')}>{breakAtSlashes(subLabel)}</Text>
            )}
          </>
        )}
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  list: { gap: 10 },
  section: { marginTop: 10 },
  option: optionBox,
  disabled: { backgroundColor: status.control.tint },
  content: { flex: 1, gap: 3 },
  under: { alignSelf: 'stretch', gap: 3 },
});
