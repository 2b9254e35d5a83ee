import { getColor } from '../../core/style';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { LoadPage } from '../../kit/LoadPage';
import { loadFamily } from '../member';
import { FamilyList } from './FamilyList';

export const BeneficiariesPage = () => (
  <LoadPage
    appBar={
      <AppBarWidget title="Benefits" backgroundColor={getColor('BeneficiariesPage', 'color1')} showHelpButton={false} />
    }
    from={loadFamily}
  >
    {(family) => <FamilyList family={family} />}
  </LoadPage>
);
