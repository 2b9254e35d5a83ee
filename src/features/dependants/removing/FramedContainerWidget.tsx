import { StyleSheet, View } from 'react-native';
import { boldText, getColor, xlargeText } from '../../../core/style';
import { Text } from '../../../kit/Text';

interface Props {
  title: string;
  text: string;
}

/** A message that stands out from the page. */
export function FramedContainerWidget({ title, text }: Props) {
  return (
    <View style={[styles.frame, { borderColor: getColor('AdditionalInformationPage', 'color1') }]}>
      <Text heading={2} style={[xlargeText, boldText]}>
        {title}
      </Text>
      <Text>{text}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { gap: 10, padding: 15, marginVertical: 5, borderWidth: 2, borderRadius: 14 },
});
