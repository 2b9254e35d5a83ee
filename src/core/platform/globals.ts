import { getRandomValues, randomUUID } from 'expo-crypto';

// React Native has no global crypto. The entry file imports this module before any other.
if (!globalThis.crypto) Object.assign(globalThis, { crypto: { getRandomValues, randomUUID } });
