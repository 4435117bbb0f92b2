import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { CommonF7F8FC, CommonSubTitleGrayColor } from '#/core/constants/colors';
import { radius, space } from '#/core/constants/theme';
import { isFilled } from '#/core/validation/emptiness';
import { TEXT_INDENT } from './GoodsLine';

/** A role name or a game account under a card's goods. Nothing without a value. */
export function CardChip({ label, value }: { label: string; value?: string }) {
  const { width } = useWindowDimensions();
  if (!isFilled(value)) return null;
  return (
    <View style={[styles.chip, { maxWidth: width - 120 }]}>
      <Text numberOfLines={1} ellipsizeMode="clip" style={styles.text}>
        {label + value}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  chip: {
    alignSelf: 'flex-start',
    marginLeft: TEXT_INDENT,
    marginTop: -space.xs,
    paddingHorizontal: space.sm,
    paddingVertical: 3,
    borderRadius: radius.pill,
    backgroundColor: CommonF7F8FC,
  },
  text: { fontSize: 11, color: CommonSubTitleGrayColor },
});
