import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, Text, type TextInput, View } from 'react-native';
import { TapArea } from '#/components/controls/TapArea';
import { ClearableField } from '#/components/inputs/ClearableField';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { type PublishedGoodsRow, publishedGoodsApi } from '#/core/api/goods/publishedGoods';
import { CommonBoderGrayColor, CommonSubTitleGrayColor, ThemeColor } from '#/core/constants/colors';
import { fontSize, radius, space } from '#/core/constants/theme';
import { useLoad } from '#/core/hooks/useLoad';
import { cleanYuan } from '#/core/money/input';
import { call } from '#/core/request/call';
import { setIntervalValue } from './amounts';
import type { Draft, useEditing } from './useEditing';

interface AmountFieldsProps
  extends Pick<ReturnType<typeof useEditing>, 'setPrice' | 'setStock' | 'takeFocus'> {
  draft: Draft;
  goods: PublishedGoodsRow;
}

/** The price and the stock of the row that is being changed. */
export function AmountFields({ draft, goods, setPrice, setStock, takeFocus }: AmountFieldsProps) {
  const { GoodsNumber, RowVer, UnitPrice = '', Inventory = '', IsAutoSend } = goods;
  // The list's stock may be outdated.
  const stock = useLoad((options) => call(publishedGoodsApi.inventory, { GoodsNumber }, options), {
    key: [GoodsNumber, RowVer],
    enabled: !IsAutoSend,
  });

  return (
    <View style={styles.row}>
      <AmountField
        label="商品价格"
        sign="¥ "
        value={draft.price ?? String(UnitPrice)}
        takeFocus={takeFocus}
        keyboardType="decimal-pad"
        onChange={(text) => setPrice(cleanYuan(text))}
      />
      {/* For automatic delivery, the stock is what was uploaded. */}
      {!IsAutoSend && (
        <AmountField
          label="商品库存"
          unit="件"
          value={draft.stock ?? String(stock.data ?? Inventory)}
          keyboardType="number-pad"
          onChange={(text) => setStock(setIntervalValue(text))}
        />
      )}
    </View>
  );
}

interface AmountFieldProps {
  label: string;
  sign?: string;
  unit?: string;
  value: string;
  /** Whether the field gets the focus as it appears. */
  takeFocus?: () => boolean;
  keyboardType: 'decimal-pad' | 'number-pad';
  onChange: (text: string) => void;
}

function AmountField({ label, sign, unit, value, takeFocus, keyboardType, onChange }: AmountFieldProps) {
  const field = useRef<TextInput>(null);
  const appear = useEffectEvent(() => {
    if (takeFocus?.()) field.current?.focus();
  });
  useEffect(() => appear(), []);

  return (
    <TapArea onPress={() => field.current?.focus()} style={[CommonStyle.viewRow, styles.box]}>
      {sign && <Text style={styles.sign}>{sign}</Text>}
      <ClearableField
        clears="always"
        clearSize={14}
        ref={field}
        label={label}
        value={value}
        maxLength={9}
        keyboardType={keyboardType}
        onChangeText={onChange}
      />
      {unit && <Text style={styles.unit}>{unit}</Text>}
    </TapArea>
  );
}

const styles = StyleSheet.create({
  // The fields take the card's whole width, so that narrow phones show the longest price.
  row: { flexDirection: 'row', gap: 10, marginTop: 10 },
  box: {
    flex: 1,
    height: 34,
    paddingHorizontal: space.sm,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: CommonBoderGrayColor,
    borderRadius: radius.sm,
  },
  sign: { fontSize: fontSize.caption, color: ThemeColor },
  unit: { fontSize: fontSize.caption, color: CommonSubTitleGrayColor },
});
