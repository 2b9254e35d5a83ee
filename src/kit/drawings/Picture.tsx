import { Image, type ImageSourcePropType, type ImageStyle } from 'react-native';
import { getColor } from '../../core/style';
import { Emblem } from './Emblem';

/** The pictures that come with the app. Every other name is drawn as an emblem. */
const photographs: Readonly<Record<string, ImageSourcePropType>> = {
  'assets/images/avatar.png': require('../../../assets/images/avatar.png'),
};

interface Props {
  /** A text that contains "http" is a URL. Any other text names one of the app's own pictures. */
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
  const backgroundColor = name.includes('http') ? undefined : getColor('CircularWidget', 'color4');
  return (
    <Image
      aria-hidden
      source={source}
      onError={onError}
      style={[{ width: size, height: size, backgroundColor }, style]}
    />
  );
}
