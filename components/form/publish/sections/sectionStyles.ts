import { StyleSheet } from 'react-native';
import { space } from '#/core/constants/theme';

export const sectionStyles = StyleSheet.create({ rows: { gap: space.sm } });
