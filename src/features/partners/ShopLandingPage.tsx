import { useEffect, useReducer } from 'react';
import { StyleSheet } from 'react-native';
import type { User } from '../../core/models/User';
import { Nav } from '../../core/Nav';
import { boldText, getColor, largeText, xlargeText } from '../../core/style';
import { configuration, Variables } from '../../core/Variables';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { WideButtonPrimarySolid } from '../../kit/buttons/WideButtonPrimarySolid';
import { Emblem } from '../../kit/drawings/Emblem';
import { Page } from '../../kit/Page';
import { Text } from '../../kit/Text';
import { ZozStoreWidget } from './ZozStoreWidget';

/** The signed-in person. Renders again when her details change. */
function usePrimaryUser(): User | null {
  const [, redraw] = useReducer((news: number) => news + 1, 0);
  useEffect(() => Variables.primaryUser?.listen(redraw), []);
  return Variables.primaryUser;
}

/** Says what the partner's shop will know of her. Only her tap sends it there, whatever has led to this page. */
export function ShopLandingPage() {
  const name = usePrimaryUser()?.friendlyName;
  return (
    <Page
      centred
      isRead
      appBar={<AppBarWidget title="Shop" backgroundColor={getColor('ShopLandingPage', 'accent2')} />}
      pinned={
        <WideButtonPrimarySolid
          label="Go to the shop"
          onPress={() => void Nav.push('/zoz-store', <ZozStoreWidget />)}
        />
      }
    >
      <Emblem asset="assets/images/zoz_logo.png" />
      <Text heading={2} style={[largeText, boldText, styles.text]}>
        {name ? `Ready to save, ${name}?` : 'Ready to save?'}
      </Text>
      <Text style={[xlargeText, styles.text]}>
        {`Zoz is a partner of ${configuration().appName}. So that you can shop there as a member, we tell it who you are: your name, address and contact details, your identity number and your membership.`}
      </Text>
    </Page>
  );
}

const styles = StyleSheet.create({ text: { marginTop: 15, textAlign: 'center' } });
