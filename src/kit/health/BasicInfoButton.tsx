import { StyleSheet, View } from 'react-native';
import { colour } from '../../core/style';
import { AppIcon } from '../icons/AppIcon';
import { Touchable } from '../Touchable';

interface Props {
  /** What it explains, as a screen reader says it. */
  label: string;
  onTap: () => void;
}

/** Beside a heading: leads to what it means. */
export const BasicInfoButton = ({ label, onTap }: Props) => (
  <Touchable label={label} onPress={onTap} style={styles.target}>
    <View style={[styles.disc, { backgroundColor: colour('page') }]}>
      <AppIcon name="info" color={colour('main')} size={20} />
    </View>
  </Touchable>
);

const styles = StyleSheet.create({
  // The shadow of the disc stands within the target.
  target: { alignItems: 'center', justifyContent: 'center', borderRadius: 24 },
  disc: {
    width: 34,
    height: 34,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 17,
    boxShadow: '1px 1px 6px #00000026',
  },
});
