import { StyleSheet } from 'react-native';
import {
  CommonLightGrayColor,
  CommonPlateGrayColor,
  CommonTitleGrayColor,
  CommonWhite,
  ThemeColor,
} from '#/core/constants/colors';
import { fontSize, radius, space } from '#/core/constants/theme';

export const rowStyles = StyleSheet.create({
  ground: { paddingHorizontal: space.md, backgroundColor: CommonWhite },
  card: { paddingHorizontal: space.md, borderRadius: radius.lg, backgroundColor: CommonWhite },
  /** Makes a card of its own of a row that is drawn bare. */
  rounded: { borderRadius: radius.lg },
  /** One card for several rows that are drawn bare. */
  shared: { borderRadius: radius.lg, backgroundColor: CommonWhite, overflow: 'hidden' },
  /** Makes a bare row of one that is a card of its own. */
  square: { borderRadius: 0 },
  /** Rows that are cards of their own, one under the other. */
  stack: { gap: space.sm },
  line: { height: 53, flexDirection: 'row', alignItems: 'center' },
  /** The line above what a row holds. */
  head: { height: 48 },
  broadTitle: { maxWidth: 220 },
  ruled: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: CommonPlateGrayColor },
  /** The side of a line that holds the value, and takes the tap. */
  valueSide: {
    flex: 1,
    minWidth: 48,
    alignSelf: 'stretch',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: space.xxs,
    marginLeft: space.md,
  },
  text: { fontSize: fontSize.body, color: CommonTitleGrayColor },
  value: { flexShrink: 1, fontSize: fontSize.body, color: CommonTitleGrayColor, textAlign: 'right' },
  input: { marginLeft: space.md, textAlign: 'right' },
  placeholder: { color: CommonLightGrayColor },
  medium: { fontWeight: '500' },
  tips: { fontSize: fontSize.caption, lineHeight: 18, color: ThemeColor },
  description: { fontSize: fontSize.caption, lineHeight: 18, color: CommonLightGrayColor },
  untouchable: { pointerEvents: 'none' },
});
