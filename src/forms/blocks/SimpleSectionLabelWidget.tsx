import { StyleSheet } from 'react-native';
import { Text } from '../../kit/Text';

export const SimpleSectionLabelWidget = ({ label }: { label: string }) => <Text style={styles.label}>{label}</Text>;

const styles = StyleSheet.create({ label: { marginVertical: 10 } });
