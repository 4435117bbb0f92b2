import { StyleSheet, Text, View } from 'react-native';
import { Button } from '#/components/controls/Button';
import { Touchable } from '#/components/controls/Touchable';
import { Picture } from '#/components/picture/Picture';
import { CommonStyle } from '#/components/styles/CommonStyle';
import type { RewardGift } from '#/core/api/prize/gifts';
import { CommonF7F8FC, CommonLightGrayColor, CommonTitleGrayColor } from '#/core/constants/colors';
import { fontSize, radius, space } from '#/core/constants/theme';

interface GiftCellProps {
  gift: RewardGift;
  isSelected: boolean;
  onSelect(): void;
  onGive(): void;
}

export function GiftCell({ gift, isSelected, onSelect, onGive }: GiftCellProps) {
  const price = <Text style={styles.price}>{`${gift.Point}积分`}</Text>;

  if (isSelected) {
    return (
      <View style={[styles.cell, styles.selected]}>
        <View style={[CommonStyle.viewColumn, styles.showcase]}>
          <Picture uri={gift.Img} label={gift.Name} fit="contain" style={styles.large} />
          {price}
        </View>
        <Button label="赠送" variant="solid" size="small" onPress={onGive} style={styles.give} />
      </View>
    );
  }

  return (
    <Touchable
      labelledByContent
      onPress={onSelect}
      style={[CommonStyle.viewColumn, styles.cell, styles.plain]}
    >
      <Picture uri={gift.Img} fit="contain" style={styles.small} />
      <Text numberOfLines={1} style={styles.name}>
        {gift.Name}
      </Text>
      {price}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  cell: { width: '25%', height: 110 },
  plain: { gap: space.xs },
  selected: { borderRadius: radius.md, overflow: 'hidden' },
  showcase: { height: 80, backgroundColor: CommonF7F8FC },
  large: { width: 60, height: 60 },
  small: { width: 50, height: 50 },
  name: { fontSize: fontSize.caption, color: CommonTitleGrayColor },
  price: { fontSize: fontSize.tiny, color: CommonLightGrayColor },
  give: { height: 30, borderRadius: 0 },
});
