import AsyncStorage from '@react-native-async-storage/async-storage';

/** A browser has nothing safer than its origin's own storage. */
export const secretStore = AsyncStorage;
