import { StyleSheet } from 'react-native';
import { CommonLightGrayColor, CommonLineColor, CommonTitleGrayColor } from '#/core/constants/colors';
import { fontSize, space } from '#/core/constants/theme';

/** The style of the last two rows of the seller's card. */
export const sellerRow = StyleSheet.create({
  row: {
    minHeight: 46,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    marginHorizontal: 14,
    paddingHorizontal: 0,
    borderTopWidth: 1,
    borderTopColor: CommonLineColor,
  },
  label: { flex: 1, fontSize: fontSize.body, color: CommonTitleGrayColor },
  note: { fontSize: fontSize.caption, color: CommonLightGrayColor },
});
