import type { LucideProps } from 'lucide-react-native';
import type { ComponentType } from 'react';
import { useTextScale } from '../../core/platform/textScale';

interface Props {
  icon: ComponentType<LucideProps>;
  color: string;
}

/** An icon beside words. It grows with them, but leaves them most of the line. */
export const WordIcon = ({ icon: Icon, color }: Props) => (
  <Icon color={color} size={20 * Math.min(useTextScale(), 1.6)} />
);
