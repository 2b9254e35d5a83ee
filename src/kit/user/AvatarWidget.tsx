import { Image, StyleSheet } from 'react-native';
import type { User } from '../../core/models/User';
import { getColor } from '../../core/style';
import { usePicture } from '../usePicture';

const standIn = require('../../../assets/images/avatar.png');

interface Props {
  user: User | null;
  size: number;
}

/** A person's round picture. If there is none that loads, it shows the default one. */
export function AvatarWidget({ user, size }: Props) {
  const [url, onError] = usePicture(user?.profileUrl);
  return (
    <Image
      source={url ? { uri: url } : standIn}
      onError={onError}
      accessible
      role="img"
      aria-label="Profile picture"
      style={[
        styles.picture,
        {
          width: size,
          height: size,
          borderRadius: size / 2,
          borderColor: getColor('AvatarWidget', 'color5'),
          backgroundColor: url ? '#FFFFFF' : getColor('AvatarWidget', 'color4'),
        },
      ]}
    />
  );
}

const styles = StyleSheet.create({ picture: { borderWidth: 3 } });
