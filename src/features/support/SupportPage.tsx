import { StyleSheet } from 'react-native';
import { icons } from '../../core/icons';
import { injected } from '../../core/injected';
import { launchOutsideApp } from '../../core/launchOutsideApp';
import { boldText, getColor, largeText, smallText, textStyleColor } from '../../core/style';
import { configuration, getString } from '../../core/Variables';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { Picture } from '../../kit/drawings/Picture';
import { HeaderBand } from '../../kit/HeaderBand';
import { CustomPlainListWidget } from '../../kit/lists/CustomPlainListWidget';
import { Page } from '../../kit/Page';
import { Text } from '../../kit/Text';
import { Touchable } from '../../kit/Touchable';

const KEY = 'SupportPage';

export function SupportPage() {
  const text = getString();
  const { facebookPageUrl, website } = configuration();
  // Some editions have no such site.
  const site = (title: string, name: string, address: string | null) =>
    address ? [{ title, name, open: () => void launchOutsideApp('/support', address) }] : [];
  const tiles = [
    { title: text.livechat, name: 'livechat', open: injected.openSupport },
    ...site(text.facebook, 'facebook', facebookPageUrl),
    ...site(text.website, 'website', website),
  ];
  const question = { title: text.askAMedicalQuestion, description: text.getAnAnswerIn24Hours, icon: icons.cross };
  const color = getColor(KEY, 'color1');
  return (
    <Page
      flush
      appBar={<AppBarWidget title={text.support} backgroundColor={color} />}
      band={
        <HeaderBand background={color} style={styles.band}>
          {tiles.map(({ title, name, open }) => (
            <Touchable key={name} label={title} onPress={open} style={styles.tile}>
              <Picture name={`assets/images/${name}.png`} size={64} />
              <Text style={[smallText, boldText, styles.word]}>{title}</Text>
            </Touchable>
          ))}
        </HeaderBand>
      }
    >
      <Text heading={2} style={[largeText, boldText, textStyleColor(KEY, 'color7'), styles.heading]}>
        {text.soYouNeedHelp}
      </Text>
      <CustomPlainListWidget items={[question]} onPress={injected.openSupport} />
    </Page>
  );
}

const styles = StyleSheet.create({
  band: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 10 },
  tile: { minWidth: 104, alignItems: 'center', gap: 5, padding: 10, borderRadius: 14, backgroundColor: '#FFFFFF' },
  word: { textAlign: 'center' },
  heading: { margin: 20 },
});
