import { boldText, getColor, largeText } from '../../core/style';
import { getString } from '../../core/Variables';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { Page } from '../../kit/Page';
import { Text } from '../../kit/Text';

export const VivraHomePage = () => (
  <Page
    centred
    appBar={<AppBarWidget title={getString().vivra} backgroundColor={getColor('VivraHomePage', 'color1Vivra')} />}
  >
    <Text style={[largeText, boldText, { textAlign: 'center' }]}>Welcome to vivra ✨</Text>
  </Page>
);
