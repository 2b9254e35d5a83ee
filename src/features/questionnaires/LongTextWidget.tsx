import Phone from 'lucide-react-native/icons/phone';
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { links } from '../../core/platform/links';
import { xlargeText } from '../../core/style';
import { getString } from '../../core/Variables';
import { WideButtonPrimarySolid } from '../../kit/buttons/WideButtonPrimarySolid';
import { Text } from '../../kit/Text';

/** "phone 112", "0800 567 567", "+27 10 000 0000". A short number counts only after "phone", "call" or "dial". */
const NUMBERS = /(?<=\b(?:phone|call|dial) )\d{3,5}\b(?! ?\d)|(?:\+27|\b0)(?:[ -]?\d){9}\b/gi;

export const phoneNumbersIn = (text: string): string[] => [...new Set(text.match(NUMBERS))];

/** Not logged, because it is private whom the member calls. */
const dial = (number: string) => void links.open(`tel:${number.replace(/[ -]/g, '')}`).catch(() => {});

/** A text to read, with a call button for each phone number in it. */
export function LongTextWidget({ text }: { text: string | null }) {
  return (
    <View style={styles.text}>
      {text?.split(/\n{2,}/).map((paragraph) => (
        <Fragment key={paragraph}>
          <Text style={[xlargeText, styles.paragraph]}>{paragraph}</Text>
          {phoneNumbersIn(paragraph).map((number) => (
            <WideButtonPrimarySolid
              key={number}
              inForm
              icon={Phone}
              label={`${getString().call} ${number}`}
              onPress={() => dial(number)}
            />
          ))}
        </Fragment>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ text: { gap: 15 }, paragraph: { lineHeight: 26 } });
