import { StyleSheet, View } from 'react-native';
import { Constants } from '../../core/Constants';
import { boldText, getColor, mediumText, smallText } from '../../core/style';
import { configuration } from '../../core/Variables';
import { Logo } from '../drawings/Logo';
import { HeaderBand } from '../HeaderBand';
import { Text } from '../Text';
import { useIsShortScreen } from '../useIsShortScreen';

interface Props {
  color?: string;
  background?: string;
  /** Indigo on white in place of white on indigo. */
  inverted?: boolean;
  /** Only the tagline, as a strip. */
  textOnly?: boolean;
}

/** The edition's logo and tagline. Use it as the `band` of a page. */
export function BrandingWidget({ textOnly, ...look }: Props) {
  return textOnly ? <Strip {...look} /> : <Block {...look} />;
}

function Strip({ color = getColor('BrandingWidget', 'color5'), background }: Props) {
  return (
    <View style={[styles.strip, { backgroundColor: background }]}>
      <Text style={[smallText, boldText, styles.tagline, { color }]}>{configuration().tagline}</Text>
    </View>
  );
}

function Block({ inverted, ...look }: Props) {
  const {
    color = getColor('BrandingWidget', inverted ? 'color1' : 'color5'),
    background = getColor('BrandingWidget', inverted ? 'color5' : 'color1'),
  } = look;
  const { tagline } = configuration();
  const isLow = useIsShortScreen();
  return (
    <HeaderBand background={background} hasPattern={!inverted}>
      <Logo width={Math.min(Constants.maxWidth * 0.4, 240)} color={color} />
      {tagline && !isLow && <Text style={[mediumText, styles.tagline, { color }]}>{tagline}</Text>}
    </HeaderBand>
  );
}

const styles = StyleSheet.create({
  strip: { padding: 10 },
  tagline: { textAlign: 'center' },
});
