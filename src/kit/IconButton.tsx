import type { LucideIcon } from 'lucide-react-native';
import { StyleSheet } from 'react-native';
import { colour } from '../core/style';
import { Touchable } from './Touchable';

interface Props {
  icon: LucideIcon;
  label: string;
  onPress?: () => void;
  color?: string;
  size?: number;
}

export function IconButton({ icon: Icon, label, onPress, color = colour('main'), size = 24 }: Props) {
  return (
    <Touchable label={label} onPress={onPress} ripple={color} style={styles.target}>
      <Icon color={color} size={size} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  target: { alignItems: 'center', justifyContent: 'center', borderRadius: 24 },
});
