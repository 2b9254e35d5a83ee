import { getColor } from '../../core/style';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { Page } from '../../kit/Page';
import { FamilyList } from './FamilyList';

/** The family, to see what each of them has left. */
export const BeneficiariesPage = () => (
  <Page
    flush
    appBar={
      <AppBarWidget title="Benefits" backgroundColor={getColor('BeneficiariesPage', 'color1')} showHelpButton={false} />
    }
  >
    <FamilyList />
  </Page>
);
