import type { ViewStyle } from 'react-native';
import { CommonWhite } from '#/core/constants/colors';

export const CORNER = 12;

/** The white background of every goods card. Each card sets it on its outermost view, which saves a view. */
export const surface: ViewStyle = { borderRadius: CORNER, backgroundColor: CommonWhite };
