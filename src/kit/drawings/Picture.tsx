import { Image, type ImageSourcePropType, type ImageStyle } from 'react-native';
import { Emblem } from './Emblem';

/** Photographs that come with the app; every other picture of its own is an emblem. */
const photographs: Readonly<Record<string, ImageSourcePropType>> = {
  'assets/images/avatar.png': require('../../../assets/images/avatar.png'),
};

interface Props {
  /** A text that contains "http" is fetched, any other names one of the app's own pictures. */
  name: string;
  size: number;
  style?: ImageStyle;
  onError?: () => void;
}

/** Undefined for a picture that the app draws itself. */
export const sourceOf = (name: string): ImageSourcePropType | undefined =>
  name.includes('http') ? { uri: name } : photographs[name];

export function Picture({ name, size, style, onError }: Props) {
  const source = sourceOf(name);
  if (!source) return <Emblem asset={name} size={size} />;
  return <Image aria-hidden source={source} onError={onError} style={[{ width: size, height: size }, style]} />;
}
