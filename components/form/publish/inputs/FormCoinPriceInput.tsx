/*
 * Shows a bottom sheet with a price field, the estimated fee and, where they apply, exchange
 * ratios and a recommended ratio. The price and the fee belong to the `keypad` that the parent
 * passes in, and nothing is copied here. Typing goes straight to the keypad, while the header, the
 * keyboard's done key, closing the sheet and leaving for the fee page all call `keypad.end`.
 */
import { useRef } from 'react';
import { StyleSheet, Text, type TextInput, View } from 'react-native';
import { Button } from '#/components/controls/Button';
import { BottomSheet } from '#/components/dialogs/BottomSheet';
import { TextField } from '#/components/inputs/TextField';
import { CommonSeparator } from '#/components/layout/CommonSeparator';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { CommonTitleGrayColor, ThemeColor } from '#/core/constants/colors';
import { fontSize, priceFont, space } from '#/core/constants/theme';
import { useDelayedEffect } from '#/core/hooks/useDelayedEffect';
import { useThrottledPress } from '#/core/hooks/useThrottledPress';
import { mathRound } from '#/core/money/format';
import { useKeyboardManagerOff } from '#/core/platform/keyboardManager';
import { lowestPriceText } from '#/core/publish/amounts';
import { isPositive } from '#/core/publish/priceRules';
import type { PriceKeypad } from '#/core/publish/usePriceKeypad';
import { PriceInputHeader } from './PriceInputHeader';
import { RatioFields } from './RatioFields';
import { RecommendedRatio } from './RecommendedRatio';

const FOCUS_DELAY_MS = 200;
/**
 * Keeps a quick second press from opening the fee page twice.
 */
const FEE_PAGE_THROTTLE_MS = 1500;

interface FormCoinPriceInputProps {
  visible: boolean;
  /**
   * The parent's object, so the price outlives this sheet's content.
   */
  keypad: PriceKeypad;
  /** Only "gameCoin" links the price with exchange ratios. */
  business?: 'gameCoin' | 'equipments';
  /** The game's name for its coins. */
  unitName?: string;
  /** The recommended price of one coin, in yuan. */
  recommendScale?: number;
  /**
   * Used here for the placeholder alone. This sheet does not refuse a lower price.
   */
  publishShop?: { MinShopPrice?: number };
  goToFeeCalculate: () => void;
}

/** The sheet in which a seller enters the price. Closing it in any way ends the editing. */
export function FormCoinPriceInput(props: FormCoinPriceInputProps) {
  // Follows `visible`, so that the keyboard manager is off just while the sheet is shown.
  useKeyboardManagerOff(props.visible);
  return (
    <BottomSheet label="价格" visible={props.visible} onClose={props.keypad.end}>
      <PriceInputHeader onPress={props.keypad.end} />
      <Keypad {...props} />
    </BottomSheet>
  );
}

/**
 * A component of its own, so that its hooks belong to the sheet's content: the delay before
 * focusing counts from the mounting of that content. Without `business` the ratio fields are
 * shown, and without `recommendScale` the value is 0, which shows no recommendation.
 */
function Keypad({
  keypad,
  business = 'gameCoin',
  unitName = '',
  recommendScale = 0,
  publishShop = {},
  goToFeeCalculate,
}: FormCoinPriceInputProps) {
  const field = useRef<TextInput>(null);
  // The optional call covers a field that is not mounted when the delay ends.
  useDelayedEffect(() => field.current?.focus(), FOCUS_DELAY_MS);
  const openFees = useThrottledPress(() => {
    // Pass the new price to the form, which already has the fee for this price.
    keypad.end();
    goToFeeCalculate();
  }, FEE_PAGE_THROTTLE_MS);

  // An undefined fee is shown as dashes, but a fee of 0 as a number; a fee of 1.236 is shown as
  // 1.24. The price font is set only once something has been typed, so the placeholder, which is
  // text, keeps the normal font.
  return (
    <View style={styles.keypad}>
      <View style={styles.price}>
        <Text style={CommonStyle.text13SubTitleStyle}>价格</Text>
        <Text style={[priceFont, styles.sign]}>¥</Text>
        <TextField
          ref={field}
          label="价格"
          keyboardType="decimal-pad"
          returnKeyType="done"
          placeholder={lowestPriceText(publishShop)}
          value={keypad.price}
          onChangeText={keypad.typePrice}
          onSubmitEditing={keypad.end}
          style={[styles.input, keypad.price !== '' && priceFont]}
        />
      </View>
      <CommonSeparator leftMargin={0} />
      <View style={styles.fee}>
        <Text style={[CommonStyle.text12LightStyle, styles.feeText]}>
          手续费大约
          <Text style={styles.amount}>
            {keypad.fee === undefined ? ' -- ' : ` ${mathRound(keypad.fee, 2)}元 `}
          </Text>
          以最终交易结果为准
        </Text>
        <Button label="收费标准" variant="outline" size="small" onPress={openFees} />
      </View>
      {business === 'gameCoin' && <RatioFields keypad={keypad} unitName={unitName} />}
      {isPositive(recommendScale) && (
        <RecommendedRatio
          scale={recommendScale}
          unitName={unitName}
          onUse={() => keypad.takeRecommended(recommendScale)}
        />
      )}
    </View>
  );
}

/**
 * The fee text takes the width that is left, so a long amount wraps and does not push the button
 * out of the line.
 */
const styles = StyleSheet.create({
  keypad: { gap: space.md, paddingHorizontal: space.lg, paddingBottom: space.lg },
  price: { height: 60, flexDirection: 'row', alignItems: 'center', gap: space.sm },
  sign: { marginLeft: space.sm, fontSize: fontSize.display, color: CommonTitleGrayColor },
  input: { flex: 1, alignSelf: 'stretch', fontSize: fontSize.display },
  fee: { flexDirection: 'row', alignItems: 'center', gap: space.sm },
  feeText: { flex: 1 },
  amount: { color: ThemeColor },
});
