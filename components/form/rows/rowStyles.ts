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
  /** Adds round corners to a row that has none, so that it is a card of its own. */
  rounded: { borderRadius: radius.lg },
  /** One card around several rows that have no round corners. */
  shared: { borderRadius: radius.lg, backgroundColor: CommonWhite, overflow: 'hidden' },
  /** Removes the round corners of a row that is a card. */
  square: { borderRadius: 0 },
  /** The gap between rows that are cards. */
  stack: { gap: space.sm },
  line: { height: 53, flexDirection: 'row', alignItems: 'center' },
  /** The title line above a row's content. */
  head: { height: 48 },
  broadTitle: { maxWidth: 220 },
  ruled: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: CommonPlateGrayColor },
  /** The part of a line after its label. It holds the value, and takes the tap. */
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
