import type { Beneficiaries } from '../../clients/administrator/membership/Beneficiaries';
import { colour } from '../../core/style';
import { BrandingWidget } from '../../kit/cards/BrandingWidget';
import { ListRow } from '../../kit/lists/ListRow';
import { RowNumber } from '../../kit/lists/RowNumber';
import { displayName, isCurrentUserOrPrimary } from '../member';
import { openBenefits } from './openBenefits';

/** All beneficiaries. A row links to the benefits if the signed-in member may see them. */
export const FamilyList = ({ family }: { family: Beneficiaries }) => (
  <>
    {family.getList().map(({ resource: { id, name } }) => {
      const [firstName = ''] = displayName(id)?.split(' ') ?? [];
      const title = `${firstName} ${name?.[0]?.family ?? ''}`;
      const isVisible = id !== null && isCurrentUserOrPrimary(id);
      return (
        <ListRow
          key={id}
          start={<RowNumber number={id} />}
          title={title}
          {...(isVisible && { wayOn: 'View benefits', onPress: () => openBenefits(title, id) })}
        />
      );
    })}
    <BrandingWidget inverted color={colour('ink')} />
  </>
);
