import { StyleSheet, Text, View } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { Card } from '#/components/layout/Card';
import { CommonStyle } from '#/components/styles/CommonStyle';
import type { MallOffer } from '#/core/api/goods/offers';
import { MallBuyType } from '#/core/api/order/offerOrders';
import { CommonWhite, ThemeColor } from '#/core/constants/colors';
import { radius, space } from '#/core/constants/theme';
import { useThrottledPress } from '#/core/hooks/useThrottledPress';
import { saveNumber } from '#/core/money/format';
import { statesUnitsPerYuan } from '#/core/money/offerRates';
import { amountOf } from '#/screens/order-confirm/mall/quantity';
import type { MallQuantity } from '#/screens/order-confirm/mall/useMallQuantity';
import { Converter, UNKNOWN } from '#/screens/order-confirm/offers/Converter';

const THROTTLE_MS = 1000;

/** Buying by count or by amount. */
export function PriceCard({ offer, purchase }: { offer: MallOffer | undefined; purchase: MallQuantity }) {
  const { quantity, terms, switchMode } = purchase;
  const isByCount = quantity.BuyType === MallBuyType.ByCount;
  const unit = offer?.Unit ?? '';
  const stated = (units: number | string) => (offer ? `${units}${unit}` : UNKNOWN);
  const sides = isByCount
    ? {
        label: '购买数量',
        text: quantity.units,
        unit,
        resultLabel: '应付金额',
        result: offer ? `${statesUnitsPerYuan(terms) ? amountOf(quantity.units, terms) : 0}元` : UNKNOWN,
      }
    : {
        label: '购买金额',
        text: quantity.amount,
        unit: '元',
        resultLabel: '购买数量',
        result: stated(saveNumber(quantity.units, 0)),
      };

  return (
    <Card flush>
      <View role="tablist" style={styles.tabs}>
        <ModeTab label="按数量购买" isActive={isByCount} onPress={() => switchMode(MallBuyType.ByCount)} />
        <ModeTab label="按金额购买" isActive={!isByCount} onPress={() => switchMode(MallBuyType.ByAmount)} />
      </View>
      <Converter
        {...sides}
        keyboardType="decimal-pad"
        editable={offer !== undefined}
        onFocus={purchase.enterField}
        onChangeText={purchase.type}
        onLeave={purchase.leave}
        notes={[`库存${stated(terms.Inventory)}`, `起售${stated(terms.MinNum)}`]}
      />
    </Card>
  );
}

function ModeTab({ label, isActive, onPress }: { label: string; isActive: boolean; onPress: () => void }) {
  const press = useThrottledPress(onPress, THROTTLE_MS);
  return (
    <Touchable
      role="tab"
      label={label}
      aria-selected={isActive}
      feedback="none"
      onPress={press}
      style={[styles.tab, isActive && styles.activeTab]}
    >
      <Text style={isActive ? CommonStyle.text15DefaultBoldStyle : CommonStyle.text14SubTitleStyle}>
        {label}
      </Text>
      {isActive && <View style={styles.underline} />}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  tabs: { flexDirection: 'row', backgroundColor: '#FFEEDD' },
  tab: { flex: 1, height: 44, alignItems: 'center', justifyContent: 'center' },
  activeTab: {
    borderTopLeftRadius: radius.lg,
    borderTopRightRadius: radius.lg,
    backgroundColor: CommonWhite,
  },
  underline: {
    position: 'absolute',
    bottom: space.xs,
    width: 20,
    height: 3,
    borderRadius: radius.pill,
    backgroundColor: ThemeColor,
  },
});
