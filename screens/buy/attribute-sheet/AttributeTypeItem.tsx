/*
 * Draws one row of the sheet's type list, as a tab with a dot beside the title when something is
 * chosen in it. The row holds no state, so the mark and the dot follow the props.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { CommonSubTitleGrayColor, CommonWhite, ThemeColor } from '#/core/constants/colors';
import { fontSize, radius, space } from '#/core/constants/theme';

/**
 * `useSectionScroll` computes scroll offsets from this height, so rows may not grow with their
 * titles. The middle of row 4 is at 4.5 * 50 = 225.
 */
export const TYPE_ROW_HEIGHT = 50;

interface AttributeTypeItemProps {
  title: string;
  /**
   * Whether this is the section in view. It alone sets the white background, while the lit title
   * colour also comes with `isShow`.
   */
  isMarked: boolean;
  /** Whether anything is chosen in this attribute. */
  isShow: boolean;
  onPress: () => void;
}

export function AttributeTypeItem({ title, isMarked, isShow, onPress }: AttributeTypeItemProps) {
  return (
    <Touchable
      label={title}
      role="tab"
      feedback="none"
      aria-selected={isMarked}
      onPress={onPress}
      style={[styles.row, isMarked && styles.marked]}
    >
      {isShow && <View style={styles.dot} />}
      <Text numberOfLines={2} style={[styles.title, (isMarked || isShow) && styles.lit]}>
        {title}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { height: TYPE_ROW_HEIGHT, justifyContent: 'center', paddingLeft: 18, paddingRight: space.sm },
  marked: { backgroundColor: CommonWhite },
  dot: {
    position: 'absolute',
    left: 8,
    width: 5,
    height: 5,
    borderRadius: radius.pill,
    backgroundColor: ThemeColor,
  },
  title: { fontSize: fontSize.note, lineHeight: 18, color: CommonSubTitleGrayColor },
  lit: { fontWeight: '500', color: ThemeColor },
});
