import Search from 'lucide-react-native/icons/search';
import { type ReactNode, useState } from 'react';
import { StyleSheet, TextInput, View, type ViewStyle } from 'react-native';
import { colour, getColor } from '../../core/style';
import { getString } from '../../core/Variables';
import { WordIcon } from '../../kit/icons/WordIcon';
import { TapBlocker } from '../../kit/TapGuard';
import { faded } from '../../kit/theme/colour';
import { noteTyping } from '../../kit/untilUserIdle';
import { fieldText, hintColor, withoutRing } from '../FieldFrame';

interface Props {
  /**
   * Receives the text at each change, without the blank that a phone's keyboard adds to a word. It is a list, because some
   * owners filter by several texts.
   */
  callback?: (texts: [string]) => void;
  /** Called for the keyboard's search key, for a search that starts only on request. */
  onSearch?: () => void;
  /** Shorter texts are not reported. */
  minLength?: number;
  hint?: string;
  /** The initial text. A new value replaces what was typed. */
  text?: string;
  /** Above the box, such as a `DateRangeWidget`. */
  header?: ReactNode;
  /** Below the box: a `ChipsWidget`. */
  chips?: ReactNode;
  insets?: ViewStyle;
}

/** The search box above a list. */
export function SearchWidget({
  callback,
  onSearch,
  minLength = 0,
  hint = getString().search,
  header,
  chips,
  insets,
  text: given = '',
}: Props) {
  const [text, setText] = useState(given);
  const [taken, setTaken] = useState(given);
  if (given !== taken) {
    setTaken(given);
    if (given !== text.trim()) setText(given);
  }
  const [inUse, setInUse] = useState(false);
  const change = (typed: string) => {
    noteTyping();
    setText(typed);
    const wanted = typed.trim();
    if (wanted.length >= minLength) callback?.([wanted]);
  };
  const color = getColor('CustomForm', 'color1');
  return (
    <View style={[styles.control, insets]}>
      {header}
      <View
        style={[
          styles.box,
          { backgroundColor: faded(colour('ink'), 0.06) },
          inUse && { outlineColor: color, ...styles.inUse },
        ]}
      >
        <WordIcon icon={Search} color={hintColor()} />
        <TextInput
          role="searchbox"
          aria-label={hint}
          enterKeyHint="search"
          autoCapitalize="none"
          value={text}
          onChangeText={change}
          onSubmitEditing={onSearch}
          onFocus={() => setInUse(true)}
          onBlur={() => setInUse(false)}
          placeholder={hint}
          placeholderTextColor={hintColor()}
          style={[fieldText(), styles.input]}
        />
        <TapBlocker />
      </View>
      {chips}
    </View>
  );
}

const styles = StyleSheet.create({
  control: { gap: 15 },
  box: { flexDirection: 'row', alignItems: 'center', gap: 10, paddingHorizontal: 15, borderRadius: 10 },
  inUse: { outlineStyle: 'solid', outlineWidth: 2 },
  input: { ...withoutRing, flex: 1, minWidth: 0, minHeight: 50, paddingVertical: 10 },
});
