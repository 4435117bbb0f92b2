/*
 * Renders one offer as a pressable row in which the seller can adjust the quantity before
 * shipping. The typed text is kept twice: in the caller's map, which outlives the row, and in the
 * settled field, whose value is shown. An edit goes to both. A press on the row or on its button
 * settles the quantity and hands it to `onTapBtn` together with the offer.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Button } from '#/components/controls/Button';
import { TapArea } from '#/components/controls/TapArea';
import { TextField } from '#/components/inputs/TextField';
import type { ReceiveOffer } from '#/core/api/goods/offers';
import {
  CommonF7F8FC,
  CommonLightGrayColor,
  CommonPlateGrayColor,
  CommonSubTitleGrayColor,
  ThemeColor,
} from '#/core/constants/colors';
import { fontSize, goodsGradient, priceFont, radius, space } from '#/core/constants/theme';
import { useSettledField } from '#/core/hooks/useSettledField';
import { mathRound } from '#/core/money/format';
import { checkDecimalInput } from '#/core/money/input';
import { proceedsOf } from '#/core/money/offerRates';
import { settledQuantity, unitOf } from './terms';

interface FastShippingOfferRowProps {
  item: ReceiveOffer;
  /** The typed quantities by the offer's number. */
  quantities: Map<string, string>;
  onTapBtn: (item: ReceiveOffer, quantity: string) => void;
}

/** One merchant's offer, with the quantity that the seller would ship. */
export function FastShippingOfferRow({ item, quantities, onTapBtn }: FastShippingOfferRowProps) {
  // An offer without a `SalesQuantity` gives an empty string here, so its field starts out blank.
  const least = String(item.SalesQuantity ?? '');
  // The default applies when there is no text to settle. With bounds of 100 and 5000, "20" becomes
  // "100" and "9000" becomes "5000". An empty text counts as 0, so it becomes "100" as well.
  const settle = (typed = least) => settledQuantity(typed, item);
  // Undefined until the seller edits this offer. The row then shows the offer's minimum.
  const known = quantities.get(item.ShopNumber);
  // Corrected here too, since a row can scroll away while the seller is typing in it.
  const field = useSettledField(known === undefined ? known : settle(known), settle);
  // The proceeds are worked out from this same text, so the amount always belongs to the quantity
  // in the field.
  const quantity = field.value ?? least;
  const ship = () => onTapBtn(item, field.settle() ?? least);

  return (
    <TapArea onPress={ship} style={styles.row}>
      <View style={styles.line}>
        {/* In a browser a click into the field would otherwise be a press on the row. */}
        <TapArea onPress={() => field.input.ref.current?.focus()}>
          <TextField
            {...field.input}
            label="出货数量"
            value={quantity}
            inputMode="numeric"
            returnKeyType="done"
            selectTextOnFocus
            onChangeText={(text) => {
              const typed = checkDecimalInput(text, 0);
              // Stored before the bounds are applied. With a minimum of 100, typing 500 passes
              // through 5 and 50, and correcting those at once would make the number impossible to
              // type.
              quantities.set(item.ShopNumber, typed);
              field.edit(typed);
            }}
            style={styles.quantity}
          />
        </TapArea>
        <Text numberOfLines={1} style={styles.unit}>{`${unitOf(item)}起收`}</Text>
        <Text numberOfLines={1} style={styles.amount}>
          <Text style={styles.sign}>¥</Text>
          {proceedsOf(quantity, item)}
        </Text>
      </View>
      <View style={styles.line}>
        <Text numberOfLines={1} style={styles.rate}>
          {`1元 = ${mathRound(item.SingleUnitPrice, 4)}${item.NumUnit ?? ''}`}
        </Text>
        <Button label="出货" size="small" gradient={goodsGradient} onPress={ship} style={styles.button} />
      </View>
    </TapArea>
  );
}

/**
 * The field has a fixed width and the unit is capped, so a long unit name is cut off before it can
 * squeeze out the proceeds.
 */
const styles = StyleSheet.create({
  row: { gap: space.sm, paddingVertical: space.md, paddingHorizontal: space.lg },
  line: { flexDirection: 'row', alignItems: 'center', gap: space.sm },
  quantity: {
    ...priceFont,
    width: 96,
    height: 32,
    paddingHorizontal: space.sm,
    borderWidth: 1,
    borderColor: CommonPlateGrayColor,
    borderRadius: radius.sm,
    backgroundColor: CommonF7F8FC,
    fontSize: fontSize.title,
    textAlign: 'center',
  },
  unit: { maxWidth: '30%', fontSize: fontSize.note, color: CommonSubTitleGrayColor },
  amount: { ...priceFont, flex: 1, textAlign: 'right', fontSize: fontSize.display, color: ThemeColor },
  sign: { fontSize: fontSize.body },
  rate: { flex: 1, fontSize: fontSize.caption, color: CommonLightGrayColor },
  button: { paddingHorizontal: space.lg },
});
