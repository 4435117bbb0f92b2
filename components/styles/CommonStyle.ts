/*
 * Builds one shared style sheet from the text styles, input styles, full-screen boxes and row
 * layouts. Differences between a browser and a phone are settled once, when the module loads. The
 * screen sizes are read at that moment too, so these styles don't follow a window that is resized
 * later.
 */
import { Platform, StyleSheet, type TextStyle } from 'react-native';
import { CommonPlateGrayColor, CommonTitleGrayColor } from '#/core/constants/colors';
import { screenHeight, screenWidth, topBarHeight } from '#/core/constants/metrics';
import { textStyles } from './textStyles';

const isWeb = Platform.OS === 'web';

// A browser ignores the width of its own `auto` outline, hence `solid`.
const noOutline: TextStyle = isWeb ? { outlineStyle: 'solid', outlineWidth: 0 } : {};

/**
 * `as const` keeps the values as literal types. Widened to `string`, they would not fit the style
 * types when spread below.
 */
const row = { flexDirection: 'row', alignItems: 'center' } as const;

/**
 * The text styles are spread first, so an entry below with the same name would replace one of
 * them.
 */
export const CommonStyle = StyleSheet.create({
  ...textStyles,

  inputContainerStyle: {
    height: 51,
    paddingHorizontal: 0,
    borderBottomWidth: 0.5,
    borderBottomColor: CommonPlateGrayColor,
    color: CommonTitleGrayColor,
    alignItems: isWeb ? undefined : 'center',
    ...noOutline,
  },
  inputStyle: { fontSize: 16, color: CommonTitleGrayColor, ...noOutline },
  webInputStyle: noOutline,
  errorStyle: { height: 0 },

  webView: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  modal: {
    width: screenWidth,
    height: screenHeight,
    left: 0,
    right: 0,
    alignItems: 'center',
    justifyContent: 'center',
  },
  listSeparator: { width: screenWidth, height: 0.5, backgroundColor: CommonPlateGrayColor },
  commonWebHeight: isWeb ? { height: screenHeight - topBarHeight } : {},

  rowCenter: { ...row, justifyContent: 'center' },
  rowCenterEqualSize: { ...row, justifyContent: 'center', flex: 1 },
  viewRow: row,
  viewRowCenter: row,
  viewRowflex: { ...row, flex: 1 },
  viewRowBetween: { ...row, justifyContent: 'space-between' },
  viewRowStart: { flexDirection: 'row', alignItems: 'flex-start' },
  viewColumn: { alignItems: 'center', justifyContent: 'center' },
});
