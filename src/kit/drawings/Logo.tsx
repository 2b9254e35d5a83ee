import { Image } from 'react-native';
import { configuration } from '../../core/Variables';

const logo = require('#edition/images/logo_white_transparent.png');
const RATIO = 1200 / 368;

interface Props {
  width: number;
  color: string;
}

export function Logo({ width, color }: Props) {
  return (
    <Image
      source={logo}
      accessible
      role="img"
      aria-label={configuration().appName}
      tintColor={color}
      style={{ width, height: width / RATIO }}
    />
  );
}
