import { createNavigatorFactory, StackRouter, useNavigationBuilder } from '@react-navigation/native';
import type { createNativeStackNavigator, NativeStackNavigatorProps } from '@react-navigation/native-stack';
import { StyleSheet, View } from 'react-native';

/** The phones' stack brings headers and animations that no page here shows; a browser would have to fetch and run them. */
function PageStack(props: NativeStackNavigatorProps) {
  const { state, descriptors, render } = useNavigationBuilder(StackRouter, props);
  return render(
    <View style={styles.stack}>
      {state.routes.map(({ key }, index) => {
        const isOnTop = index === state.index;
        return (
          <View key={key} aria-hidden={!isOnTop} style={[StyleSheet.absoluteFill, !isOnTop && styles.beneath]}>
            {descriptors[key]?.render()}
          </View>
        );
      })}
    </View>,
  );
}

export const createPageStack: typeof createNativeStackNavigator = createNavigatorFactory(PageStack);

const styles = StyleSheet.create({ stack: { flex: 1 }, beneath: { display: 'none' } });
