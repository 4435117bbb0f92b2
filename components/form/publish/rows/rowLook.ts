import { StyleSheet } from 'react-native';
import { radius } from '#/core/constants/theme';

/** Makes a card of its own of a row that is drawn bare. */
export const { rowCard } = StyleSheet.create({ rowCard: { borderRadius: radius.lg } });
