import Circle from 'lucide-react-native/icons/circle';
import CircleDot from 'lucide-react-native/icons/circle-dot';
import { Fragment, type ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { boldText, getColor, greyBottomBorder, mediumText, textStyleColor, xlargeText } from '../../core/style';
import { followed, spoken } from '../../kit/spoken';
import { Text } from '../../kit/Text';
import { Touchable } from '../../kit/Touchable';
import { status } from '../../kit/theme/status';
import { moveFocus } from '../arrowKeys';
import { chosenState } from '../chosenState';

export interface OptionLook {
  label?: string | null;
  options: readonly string[];
  /** One under each option. */
  subLabels?: readonly string[];
  /** Headings, by the index of the option below them. */
  sectionLabels?: Readonly<Record<number, string>>;
  /** Draws an option in place of its text, which stays what a screen reader says. */
  optionBuilder?: (index: number, isSelected: boolean) => ReactNode;
  selectedColor?: string;
  selectedTextStyle?: StyleProp<TextStyle>;
}

interface Props extends OptionLook {
  selection: readonly string[];
  /** Without it the list is disabled. */
  onPress?: (option: string) => void;
}

const KEY = 'MultipleChoiceWidget';

/** Options in boxes. Which of them are chosen is the owner's affair. */
export function OptionList({ label, selection, onPress, sectionLabels = {}, ...look }: Props) {
  return (
    <View role="group" aria-label={label ?? undefined} onKeyDown={moveFocus()} style={styles.list}>
      {label && <Heading text={label} />}
      {look.options.map((option, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: two options may read the same
        <Fragment key={index}>
          {sectionLabels[index] && <Heading text={sectionLabels[index]} />}
          <Option
            {...look}
            index={index}
            isSelected={selection.includes(option)}
            onPress={onPress && (() => onPress(option))}
          />
        </Fragment>
      ))}
    </View>
  );
}

function Heading({ text }: { text: string }) {
  return (
    <View style={styles.heading}>
      <View style={[greyBottomBorder(), styles.rule]} />
      <Text style={[mediumText, boldText, textStyleColor('App', 'color8'), styles.headingText]}>{text}</Text>
      <View style={[greyBottomBorder(), styles.rule]} />
    </View>
  );
}

interface OptionProps extends Omit<OptionLook, 'label' | 'sectionLabels'> {
  index: number;
  isSelected: boolean;
  onPress?: () => void;
}

function Option({ index, isSelected, onPress, options, subLabels, optionBuilder, ...selected }: OptionProps) {
  const { selectedColor = getColor(KEY, 'accent2'), selectedTextStyle } = selected;
  const text = options[index] ?? '';
  const subLabel = subLabels?.[index];
  const white = textStyleColor(KEY, 'color5');
  const filling = onPress ? selectedColor : status.disabled;
  const Marker = isSelected ? CircleDot : Circle;
  return (
    <Touchable
      label={spoken(text, subLabel)}
      onPress={onPress}
      {...chosenState(isSelected)}
      style={[
        styles.option,
        !onPress && styles.disabled,
        isSelected && { backgroundColor: filling, borderColor: filling },
      ]}
    >
      <Marker color={isSelected ? getColor(KEY, 'color5') : status.control.text} size={24} />
      <View style={styles.content}>
        {optionBuilder?.(index, isSelected) ?? (
          <>
            <Text style={[xlargeText, boldText, isSelected && [white, selectedTextStyle]]}>{followed(text)}</Text>
            {subLabel && <Text style={isSelected ? white : textStyleColor(KEY, 'color8')}>{subLabel}</Text>}
          </>
        )}
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  list: { gap: 10 },
  heading: { minHeight: 40, flexDirection: 'row', alignItems: 'center', gap: 15 },
  headingText: { flexShrink: 1 },
  rule: { flex: 1 },
  option: {
    minHeight: 60,
    flexDirection: 'row',
    gap: 15,
    padding: 15,
    borderWidth: 1,
    borderRadius: 14,
    borderColor: status.control.text,
  },
  disabled: { backgroundColor: status.control.tint },
  content: { flex: 1, gap: 3 },
});
