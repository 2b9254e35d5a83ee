import { StyleSheet, View } from 'react-native';
import { Fact } from '../../kit/Fact';
import { MedicalAidBloc } from '../member';

/** Names whom a request is for, where it begins and where it goes out: a tap beside the right name is easily made. */
export function Patient({ code = null }: { code?: string | null }) {
  const name = MedicalAidBloc.instance.displayName(code);
  return (
    name && (
      <View style={styles.line}>
        <Fact label="Patient:" value={name} />
      </View>
    )
  );
}

const styles = StyleSheet.create({ line: { marginBottom: 10 } });
