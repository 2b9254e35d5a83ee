import { StyleSheet, View } from 'react-native';
import { AvatarConfig } from '../../clients/avatar/AvatarConfig';
import { getColor, mediumText } from '../../core/style';
import { getString } from '../../core/Variables';
import { WhiteOutlineButton } from '../../kit/buttons/WhiteOutlineButton';
import { Text } from '../../kit/Text';
import { AvatarStage } from './AvatarStage';
import { firstLook } from './options';

const sadMan = AvatarConfig.fromMap({ ...firstLook, gender: 'male' });

interface Props {
  message: string;
  /** Without it there is nothing that the member could do. */
  onRetry?: () => void;
}

/** Stands in the place of an avatar that cannot be had. */
export const Avatar404 = ({ message, onRetry }: Props) => (
  <AvatarStage look={sadMan} mood="sad">
    <View style={[styles.panel, { backgroundColor: getColor('Avatar404', 'color7') }]}>
      <Text aria-live="polite" style={[mediumText, styles.message, { color: getColor('Avatar404', 'color5') }]}>
        {message}
      </Text>
      {onRetry && <WhiteOutlineButton label={getString().tryAgain} onPress={onRetry} />}
    </View>
  </AvatarStage>
);

const styles = StyleSheet.create({
  panel: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: 15,
    minHeight: 130,
    margin: 10,
    padding: 15,
    borderRadius: 14,
  },
  message: { textAlign: 'center' },
});
