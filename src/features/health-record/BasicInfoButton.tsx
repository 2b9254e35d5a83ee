import { StyleSheet, View } from 'react-native';
import { colour } from '../../core/style';
import { Touchable } from '../../kit/Touchable';
import { AppIcon } from './AppIcon';

interface Props {
  /** For screen readers: what the button explains. */
  label: string;
  onTap: () => void;
}

/** A button beside a heading that opens an explanation. */
export const BasicInfoButton = ({ label, onTap }: Props) => (
  <Touchable label={label} onPress={onTap} style={styles.target}>
    <View style={[styles.disc, { backgroundColor: colour('page') }]}>
      <AppIcon name="info" color={colour('main')} size={20} />
    </View>
  </Touchable>
);

const styles = StyleSheet.create({
  // Larger than the disc, so that the shadow is not cut off.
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
