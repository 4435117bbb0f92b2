import { primaryGradient } from '#/core/constants/theme';

/**
 * The orange behind the header. Its gradient runs sideways, so the fixed and the scrolling part meet without a seam.
 */
export const BAND = { colors: primaryGradient, start: { x: 0, y: 0 }, end: { x: 1, y: 0 } };
