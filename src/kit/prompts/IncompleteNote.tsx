import { StyleSheet, View } from 'react-native';
import { StatusTag } from '../StatusTag';
import { listColumn } from '../theme/layout';
import { WayThere } from './WayThere';

/** Says above a list that this phone can't read all of it, so that nobody takes the rest for all. */
export const IncompleteNote = ({ message }: { message: string }) => (
  <View style={[listColumn, styles.note]}>
    <StatusTag isPlain kind="warning" label={message} />
    <WayThere atStart after={message} />
  </View>
);

const styles = StyleSheet.create({ note: { paddingHorizontal: 20, paddingBottom: 10 } });
