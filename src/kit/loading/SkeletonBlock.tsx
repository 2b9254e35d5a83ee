import { type DimensionValue, View } from 'react-native';

interface Props {
  width?: DimensionValue;
  height: DimensionValue;
  radius?: number;
}

/** One part of a `Skeleton`: a line of text, a card, a picture. */
export const SkeletonBlock = ({ width = '100%', height, radius = 10 }: Props) => (
  <View style={{ width, height, borderRadius: radius, backgroundColor: '#E4E8F0' }} />
);
