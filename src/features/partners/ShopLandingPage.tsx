import { useEffect, useReducer } from 'react';
import type { User } from '../../core/models/User';
import { Nav } from '../../core/Nav';
import { getColor } from '../../core/style';
import { configuration, Variables } from '../../core/Variables';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { BeforePartnerPage } from './BeforePartnerPage';
import { ZozStoreWidget } from './ZozStoreWidget';

/** The signed-in person. Renders again when her details change. */
function usePrimaryUser(): User | null {
  const [, redraw] = useReducer((news: number) => news + 1, 0);
  useEffect(() => Variables.primaryUser?.listen(redraw), []);
  return Variables.primaryUser;
}

export function ShopLandingPage() {
  const name = usePrimaryUser()?.friendlyName;
  return (
    <BeforePartnerPage
      appBar={<AppBarWidget title="Shop" backgroundColor={getColor('ShopLandingPage', 'accent2')} />}
      asset="assets/images/zoz_logo.png"
      heading={name ? `Ready to save, ${name}?` : 'Ready to save?'}
      text={`Zoz is a partner of ${configuration().appName}. So that you can shop there as a member, we tell it who you are: your name, address and contact details, your identity number and your membership.`}
      label="Go to the shop"
      onPress={() => void Nav.push('/zoz-store', <ZozStoreWidget />)}
    />
  );
}
