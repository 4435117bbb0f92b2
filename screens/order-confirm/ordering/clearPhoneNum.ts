import { useFocusEffect } from '@react-navigation/native';
import { appEvents } from '#/core/events/appEvents';

export function clearPhoneNum() {
  appEvents.emit('clearPhoneNum');
}

export const useClearPhoneNumOnFocus = () => useFocusEffect(clearPhoneNum);
