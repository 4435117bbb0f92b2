import type { ViewStyle } from 'react-native';
import { CommonWhite } from '#/core/constants/colors';

export const CORNER = 12;

/** The white ground of every goods card. Each card draws it on its outermost view, which saves one. */
export const surface: ViewStyle = { borderRadius: CORNER, backgroundColor: CommonWhite };
