import { StyleSheet, View } from 'react-native';
import type { Beneficiaries } from '../../clients/administrator/membership/Beneficiaries';
import { boldText, getColor, xlargeText } from '../../core/style';
import { LinkButton } from '../../kit/buttons/LinkButton';
import { BrandingWidget } from '../../kit/cards/BrandingWidget';
import { ListRow } from '../../kit/lists/ListRow';
import { Text } from '../../kit/Text';
import { MedicalAidBloc } from '../member';
import { openBenefits } from './openBenefits';

const { instance } = MedicalAidBloc;

/** Everybody whom the membership covers, each with the way to the benefits that the signed-in member may see. */
export const FamilyList = ({ family }: { family: Beneficiaries }) => (
  <>
    {family.getList().map(({ resource: { id, name } }) => {
      const [firstName = ''] = instance.displayName(id)?.split(' ') ?? [];
      const title = `${firstName} ${name?.[0]?.family ?? ''}`;
      const isVisible = id !== null && instance.isCurrentUserOrPrimary(id);
      return (
        <ListRow
          key={id}
          start={<BeneficiaryNumber number={id} />}
          title={title}
          end={isVisible && <LinkButton label="View benefits" onPress={() => openBenefits(title, id)} />}
        />
      );
    })}
    <BrandingWidget inverted color={getColor('App', 'color7')} />
  </>
);

/** A dependant's code, as it stands on the card. */
export const BeneficiaryNumber = ({ number }: { number: string | null }) => (
  <View style={[styles.number, { borderColor: getColor('App', 'color1') }]}>
    <Text style={[xlargeText, boldText]}>{number}</Text>
  </View>
);

const styles = StyleSheet.create({
  number: {
    minWidth: 42,
    minHeight: 42,
    paddingHorizontal: 5,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 10,
  },
});
