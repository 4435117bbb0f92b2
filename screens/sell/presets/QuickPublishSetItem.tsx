import { StyleSheet, Text, View } from 'react-native';
import { Button } from '#/components/controls/Button';
import { CommonSeparator } from '#/components/layout/CommonSeparator';
import { DealTypeText } from '#/components/order/DealTypeText';
import { smallRendition } from '#/components/picture/address';
import { Picture } from '#/components/picture/Picture';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { CommonTitleGrayColor, CommonWhite } from '#/core/constants/colors';
import { fontSize, radius, space } from '#/core/constants/theme';
import type { PresetRow } from '#/core/navigation/params/sell';
import { publishedAs } from '#/core/orders/dealTypeWords';

interface QuickPublishSetItemProps {
  preset: PresetRow;
  onSell: () => void;
  onEdit: () => void;
  onDelete: () => void;
}

export function QuickPublishSetItem({ preset, onSell, onEdit, onDelete }: QuickPublishSetItemProps) {
  const goodsType = [preset.GameGoodsName7, preset.GameGoodsName8].filter(Boolean).join('/');
  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <DealTypeText dealType={publishedAs(preset.DealTypeEnum)} />
        <Text numberOfLines={1} style={styles.game}>
          {[preset.GameTitle, goodsType].filter(Boolean).join('-')}
        </Text>
      </View>
      <CommonSeparator leftMargin={0} />
      <View style={styles.body}>
        <Picture uri={smallRendition(preset.Icon)} style={styles.icon} />
        <View style={styles.facts}>
          <Text numberOfLines={1} style={styles.role}>
            {preset.RoleName}
          </Text>
          <Text numberOfLines={1} style={CommonStyle.text12LightStyle}>
            {preset.GameQuFuName}
          </Text>
          <Text numberOfLines={1} style={CommonStyle.text12LightStyle}>
            {goodsType}
          </Text>
        </View>
      </View>
      <View style={styles.actions}>
        <Button label="出售" size="small" variant="solid" disabled={!preset.GameId} onPress={onSell} />
        <Button label="编辑" size="small" variant="neutral" disabled={!preset.GameId} onPress={onEdit} />
        <Button label="删除" size="small" variant="neutral" onPress={onDelete} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    marginTop: 10,
    marginHorizontal: space.md,
    paddingHorizontal: space.md,
    borderRadius: radius.lg,
    backgroundColor: CommonWhite,
  },
  head: { flexDirection: 'row', alignItems: 'center', gap: space.sm, paddingVertical: 10 },
  game: { flex: 1, fontSize: fontSize.body, fontWeight: '500', color: CommonTitleGrayColor },
  body: { flexDirection: 'row', alignItems: 'center', gap: space.md, paddingVertical: space.md },
  icon: { width: 60, height: 60, borderRadius: radius.md },
  facts: { flex: 1, gap: space.xs },
  role: { fontSize: fontSize.body, fontWeight: '500', color: CommonTitleGrayColor },
  actions: { flexDirection: 'row', justifyContent: 'flex-end', gap: space.sm, paddingBottom: space.md },
});
