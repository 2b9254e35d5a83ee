import ArrowRight from 'lucide-react-native/icons/arrow-right';
import Plus from 'lucide-react-native/icons/plus';
import { StyleSheet, View } from 'react-native';
import { Constants } from '../../core/Constants';
import { icons } from '../../core/icons';
import {
  boldText,
  colour,
  getColor,
  hugeText,
  italicText,
  largeText,
  mediumText,
  smallText,
  textStyleColor,
  xlargeText,
  xMediumText,
} from '../../core/style';
import { ButtonRow } from '../buttons/ButtonRow';
import { LinkButton } from '../buttons/LinkButton';
import { PrimaryOutlineButton } from '../buttons/PrimaryOutlineButton';
import { PrimarySolidButton } from '../buttons/PrimarySolidButton';
import { WhiteButtonGreyText } from '../buttons/WhiteButtonGreyText';
import { WhiteOutlineButton } from '../buttons/WhiteOutlineButton';
import { WideButtonPrimaryOutline } from '../buttons/WideButtonPrimaryOutline';
import { WideButtonPrimarySolid } from '../buttons/WideButtonPrimarySolid';
import { BrandingWidget } from '../cards/BrandingWidget';
import { Card } from '../cards/Card';
import { CardWidget } from '../cards/CardWidget';
import { CircularWidget } from '../cards/CircularWidget';
import { DorvCardWidget } from '../cards/DorvCardWidget';
import { DorvCardWidgetPlain } from '../cards/DorvCardWidgetPlain';
import { DorvCardWidgetSmall } from '../cards/DorvCardWidgetSmall';
import { DorvCardWidgetSmallSimple } from '../cards/DorvCardWidgetSmallSimple';
import { Header } from '../Header';
import { HeaderWidget } from '../HeaderWidget';
import { IconButton } from '../IconButton';
import { drawn, Text } from '../Text';
import { drawings } from './drawings';
import type { Example } from './Example';
import { lists } from './lists';
import { states } from './states';

const tap = () => {};

const texts = (): Example[] => [
  {
    name: 'Text, with the size of each style',
    example: (
      <>
        {Object.entries({ smallText, xMediumText, mediumText, xlargeText, largeText, hugeText }).map(
          ([name, style]) => (
            <Text key={name} style={style}>{`${name} ${drawn(style).fontSize}`}</Text>
          ),
        )}
        <Text style={boldText}>boldText</Text>
        <Text style={italicText()}>italicText</Text>
      </>
    ),
  },
  {
    name: 'Header',
    example: (
      <Header
        text="Your health score"
        trailingWords={2}
        leading={{ text: {}, box: getColor('Header', 'color5') }}
        trailing={{ text: { ...boldText, ...textStyleColor('Header', 'color5') }, box: getColor('Header', 'color1') }}
      />
    ),
  },
  { name: 'Header.get', example: <>{Header.get('My services')}</> },
  {
    name: 'HeaderWidget',
    example: (
      <HeaderWidget
        radius={14}
        lines={{
          top: { text: 'Paracetamol 500 mg', style: { ...largeText, ...textStyleColor('HeaderWidget', 'color5') } },
          dose: { text: 'Two tablets a day', style: textStyleColor('HeaderWidget', 'color5') },
        }}
      />
    ),
  },
];

const buttons = (): Example[] => [
  { name: 'WideButtonPrimarySolid', example: <WideButtonPrimarySolid label="Next step" onPress={tap} /> },
  { name: '… not enabled', example: <WideButtonPrimarySolid label="Next step" onPress={tap} enabled={false} /> },
  {
    name: '… with a long word',
    example: <WideButtonPrimarySolid label="Lidmaatskaprekeningbesonderhede" onPress={tap} />,
  },
  { name: '… in a form', example: <WideButtonPrimarySolid label="Complete registration" onPress={tap} inForm /> },
  {
    name: 'WideButtonPrimaryOutline',
    example: <WideButtonPrimaryOutline label="Add another person" icon={Plus} onPress={tap} />,
  },
  {
    name: 'PrimaryOutlineButton, disabled',
    example: (
      <View style={styles.column}>
        <PrimaryOutlineButton label="Select" onPress={tap} />
        <PrimaryOutlineButton label="Select" />
      </View>
    ),
  },
  {
    name: 'ButtonRow',
    example: (
      <ButtonRow>
        <PrimaryOutlineButton label="Cancel" onPress={tap} />
        <PrimarySolidButton label="Confirm" onPress={tap} />
      </ButtonRow>
    ),
  },
  {
    name: 'PrimarySolidButton, disabled',
    example: (
      <View style={styles.column}>
        <PrimarySolidButton label="Need help?" onPress={tap} />
        <PrimarySolidButton label="Need help?" />
      </View>
    ),
  },
  {
    name: 'WhiteOutlineButton: main, beside it, on an app bar',
    onDark: true,
    example: (
      <>
        <WhiteOutlineButton label="Use existing account" onPress={tap} isMain />
        <WhiteOutlineButton label="I forgot my details" onPress={tap} />
        <WhiteOutlineButton label="Export" onPress={tap} onBar />
      </>
    ),
  },
  {
    name: 'WhiteButtonGreyText',
    onDark: true,
    example: <WhiteButtonGreyText label="Your card is ready" onPress={tap} />,
  },
  {
    name: 'LinkButton',
    example: (
      <>
        <LinkButton label="Send a new PIN" onPress={tap} />
        <LinkButton label="Use another account" icon={ArrowRight} onPress={tap} />
        <LinkButton label="Lidmaatskaprekeningbesonderhede" onPress={tap} />
      </>
    ),
  },
  {
    name: 'IconButton',
    example: (
      <View style={styles.column}>
        <IconButton icon={Plus} label="Add" onPress={tap} />
      </View>
    ),
  },
];

const cards = (): Example[] => [
  { name: 'BrandingWidget', example: <BrandingWidget /> },
  { name: '… inverted', example: <BrandingWidget inverted /> },
  { name: '… text only', onDark: true, example: <BrandingWidget textOnly /> },
  {
    name: 'CircularWidget: picture, icon, initials',
    onDark: true,
    example: (
      <View style={styles.row}>
        <CircularWidget item={{ title: 'Profile', imageUrl: 'assets/images/avatar.png' }} onPress={tap} />
        <CircularWidget item={{ title: 'Claims', icon: icons.document }} onPress={tap} />
        <CircularWidget item={{ title: 'Naledi Mokwena' }} onPress={tap} />
      </View>
    ),
  },
  {
    name: 'Card: white, dark, to tap',
    example: (
      <>
        <Card>
          <Text style={[xlargeText, boldText]}>Claim number: 48213907</Text>
          <Text style={italicText()}>Paper Moon Pharmacy</Text>
        </Card>
        <Card background={colour('ink')}>
          <Text style={{ color: colour('onDark') }}>Two short tasks make your score more exact</Text>
        </Card>
        <Card onPress={tap}>
          <Text style={boldText}>High blood pressure</Text>
        </Card>
      </>
    ),
  },
  { name: 'CardWidget', example: <CardWidget label="Dentists" width={Constants.maxWidth / 2 - 30} onPress={tap} /> },
  {
    name: 'DorvCardWidget',
    example: <DorvCardWidget label="Add a medicine" description="Scan the box" margin={0} onPress={tap} />,
  },
  {
    name: 'DorvCardWidgetSmall',
    example: <DorvCardWidgetSmall label="Hello Naledi" description="004127758" onPress={tap} />,
  },
  { name: 'DorvCardWidgetSmallSimple', example: <DorvCardWidgetSmallSimple label="Send request" onPress={tap} /> },
  {
    name: 'DorvCardWidgetPlain',
    example: (
      <DorvCardWidgetPlain
        label="Sign in with your fingerprint"
        textStyle={textStyleColor('DorvCardWidgetPlain', 'color5')}
        onPress={tap}
      />
    ),
  },
];

/** Every control of the kit in each of its states, by family. */
export const controls: Readonly<Record<string, () => Example[]>> = {
  'Texts and headers': texts,
  Buttons: buttons,
  'Cards and branding': cards,
  Lists: lists,
  States: states,
  Drawings: drawings,
};

/** The background of the `onDark` examples. */
export const indigo = (): string => colour('main');

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between' },
  column: { alignItems: 'flex-start', gap: 10 },
});
