import { StyleSheet, View } from 'react-native';
import { colour } from '../../core/style';
import { PrimarySolidButton } from '../../kit/buttons/PrimarySolidButton';
import { type SheetContent, showSheet } from '../../kit/prompts/showSheet';
import { Text } from '../../kit/Text';
import { AppIcon } from './AppIcon';
import type { AppIconName } from './AppIcons';

interface Props extends Pick<SheetContent, 'title' | 'label'> {
  icon: AppIconName;
  iconSize?: number;
  text: string;
}

/** Explains a part of the health record in a sheet. */
export function showBottomModal({ icon, iconSize = 45, text, ...head }: Props): void {
  void showSheet({
    ...head,
    icon: <AppIcon name={icon} color={colour('main')} size={iconSize} />,
    content: (close) => (
      <View style={styles.modal}>
        <Text style={styles.text}>{text}</Text>
        <PrimarySolidButton label="Got It!" onPress={close} />
      </View>
    ),
  });
}

const styles = StyleSheet.create({
  modal: { gap: 20, padding: 20, paddingTop: 0 },
  text: { textAlign: 'center' },
});
