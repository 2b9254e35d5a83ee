// The baseline for the bench: an app with the same navigator and a single page like the real first one.
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { registerRootComponent } from 'expo';
import ShieldCheck from 'lucide-react-native/icons/shield-check';
import { createElement as h, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';

const Button = ({ label, onPress, style }) =>
  h(Pressable, { role: 'button', onPress, style }, h(Text, { style: styles.text }, label));

function Page() {
  const [title, setTitle] = useState('Your cover at a glance');
  return h(
    View,
    { style: styles.page },
    h(Button, { label: 'Skip', onPress: () => setTitle('Skipped'), style: styles.skip }),
    h(
      ScrollView,
      { contentContainerStyle: styles.content },
      h(View, { style: styles.disc }, h(ShieldCheck, { color: '#fff', size: 60 })),
      h(Text, { role: 'heading', style: styles.title }, title),
      h(Text, { style: styles.text }, 'See your benefits, limits and claims whenever you need them.'),
    ),
    h(Button, { label: 'Next', style: styles.next }),
  );
}

const disc = { width: 120, height: 120, borderRadius: 60, backgroundColor: '#003087' };

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#fff' },
  skip: { alignSelf: 'flex-end', padding: 20 },
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
  disc: { ...disc, alignItems: 'center', justifyContent: 'center' },
  title: { fontSize: 22, fontWeight: 600, marginTop: 20 },
  text: { fontSize: 15 },
  next: { alignSelf: 'flex-end', margin: 20 },
});

const Stack = createNativeStackNavigator();
const pages = h(Stack.Screen, { name: 'page', component: Page });

registerRootComponent(() =>
  h(
    SafeAreaProvider,
    null,
    h(NavigationContainer, null, h(Stack.Navigator, { screenOptions: { headerShown: false } }, pages)),
  ),
);
