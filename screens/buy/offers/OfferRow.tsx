import { StyleSheet, Text, View } from 'react-native';
import { Button } from '#/components/controls/Button';
import { TextField } from '#/components/inputs/TextField';
import {
  CommonF7F8FC,
  CommonLightGrayColor,
  CommonPlateGrayColor,
  CommonSubTitleGrayColor,
  ThemeColor,
} from '#/core/constants/colors';
import { fontSize, goodsGradient, priceFont, radius, space, themeTint } from '#/core/constants/theme';
import { useSettledField } from '#/core/hooks/useSettledField';
import { mathRound } from '#/core/money/format';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { CHANNEL_WORDS, type Channel, type Offer } from './channels';
import { firstEntry, switchGold, typedEntry } from './offerRules';

export const OFFER_ROW_HEIGHT = 76;

interface OfferRowProps {
  offer: Offer;
  type: Channel;
  onTyping: (isTyping: boolean) => void;
  onTrade: (offer: Offer, quantity: string) => void;
}

export function OfferRow({ offer, type, onTyping, onTrade }: OfferRowProps) {
  const { least, action } = CHANNEL_WORDS[type];
  const { value: entry, ...field } = useSettledField(firstEntry(offer), ({ quantity }) => {
    const { complaint, ...settled } = switchGold(quantity, offer, type);
    ToastUtil.showText(complaint);
    return settled;
  });

  return (
    <View style={styles.row}>
      {offer.IsTrusteeship ? <Text style={styles.trusteeship}>托管</Text> : null}
      <View style={styles.line}>
        <TextField
          ref={field.input.ref}
          label={`${action}数量`}
          value={entry.quantity}
          inputMode="numeric"
          returnKeyType="done"
          selectTextOnFocus
          onChangeText={(text) => field.edit(typedEntry(text, offer, type))}
          onFocus={() => {
            field.input.onFocus();
            onTyping(true);
          }}
          onBlur={() => {
            field.input.onBlur();
            onTyping(false);
          }}
          style={styles.quantity}
        />
        <Text numberOfLines={1} style={styles.unit}>{`${offer.NumUnit || '金币'}${least}`}</Text>
        <Text numberOfLines={1} style={styles.amount}>
          <Text style={styles.sign}>¥</Text>
          {entry.amount}
        </Text>
      </View>
      <View style={styles.line}>
        <Text
          numberOfLines={1}
          style={styles.ratio}
        >{`1元=${mathRound(offer.SingleUnitPrice, 4)}${offer.NumUnit ?? ''}`}</Text>
        <Button
          label={action}
          size="small"
          gradient={goodsGradient}
          onPress={() => onTrade(offer, field.settle().quantity)}
          style={styles.button}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { height: OFFER_ROW_HEIGHT, paddingHorizontal: space.lg, paddingTop: 14, gap: space.xxs },
  trusteeship: {
    position: 'absolute',
    top: 0,
    right: 0,
    paddingHorizontal: 6,
    borderBottomLeftRadius: radius.md,
    overflow: 'hidden',
    backgroundColor: themeTint,
    fontSize: fontSize.tiny,
    lineHeight: 15,
    color: ThemeColor,
  },
  line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  // Shrinks for a long amount, which must show whole.
  quantity: {
    ...priceFont,
    flexShrink: 1,
    width: 88,
    minWidth: 60,
    height: 28,
    paddingHorizontal: space.sm,
    borderWidth: 1,
    borderColor: CommonPlateGrayColor,
    borderRadius: radius.sm,
    backgroundColor: CommonF7F8FC,
    fontSize: fontSize.label,
  },
  unit: { maxWidth: '30%', fontSize: fontSize.caption, color: CommonSubTitleGrayColor },
  amount: { ...priceFont, flexGrow: 1, textAlign: 'right', fontSize: fontSize.heading, color: ThemeColor },
  sign: { fontSize: fontSize.caption },
  ratio: { flex: 1, fontSize: fontSize.caption, color: CommonLightGrayColor },
  button: { height: 26, paddingHorizontal: space.lg },
});
