import { StyleSheet, type TextStyle, View } from 'react-native';
import { getColor, textStyleColor } from '../core/style';
import { configuration } from '../core/Variables';
import { Text } from './Text';

/** The text style of a group of words, and the colour of its box. */
interface Look {
  text: TextStyle;
  box: string;
}

interface Props {
  text: string;
  leading: Look;
  trailing: Look;
  /** How many of the last words stand in the coloured box. */
  trailingWords?: number;
}

/** Splits a title before its last words. If it has no more words than that, all go into the second part. */
export function splitWords(text: string, trailingWords: number): [string, string] {
  const words = text.split(' ');
  const cut = Math.max(words.length - trailingWords, 0);
  return [words.slice(0, cut).join(' '), words.slice(cut).join(' ')];
}

/** A title whose last words stand in a coloured box. The box moves to the next line if there is no room. */
export function Header({ text, leading, trailing, trailingWords = 1 }: Props) {
  const [first, last] = splitWords(text, trailingWords);
  return (
    <View accessible role="heading" {...{ 'aria-level': 2 }} aria-label={text} style={styles.row}>
      {first !== '' && (
        <View style={[styles.box, { backgroundColor: leading.box }]}>
          <Text style={leading.text}>{first}</Text>
        </View>
      )}
      {last !== '' && (
        <View style={[styles.box, styles.trailing, { backgroundColor: trailing.box }]}>
          <Text style={trailing.text}>{last}</Text>
        </View>
      )}
    </View>
  );
}

const look = (text: 'color5' | 'color7', box: 'color1' | 'color5', fontWeight: 400 | 600 | 900): Look => ({
  text: { ...textStyleColor('Header', text), fontSize: 22, fontWeight },
  box: getColor('Header', box),
});

/** A title in the edition's style; null if the edition shows none. */
Header.get = (text: string) => {
  const plain = look('color7', 'color5', 400);
  const setOff = look('color5', 'color1', 900);
  const bold = look('color7', 'color5', 600);
  switch (configuration().header_style) {
    case 0:
      return <Header text={text} leading={plain} trailing={setOff} />;
    case 1:
      return <Header text={text} leading={bold} trailing={bold} trailingWords={0} />;
    default:
      return null;
  }
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 5, maxWidth: '100%' },
  box: { flexShrink: 1, borderRadius: 10 },
  trailing: { paddingHorizontal: 10, paddingVertical: 5 },
});
