import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { space } from '#/core/constants/theme';
import { cleanYuan } from '#/core/money/input';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { OPEN_PRICE, PRICE_PRESETS, type Price, presetOf, priceFault } from '#/screens/buy/goods-list/price';
import { ChipGrid } from '#/screens/buy/panels/ChipGrid';
import { FilterPanel, type PanelControls } from '#/screens/buy/panels/FilterPanel';
import { PanelButtons } from '#/screens/buy/panels/PanelButtons';
import { RangeRow } from '#/screens/buy/panels/RangeRow';

const FIELD_OF = { min: 'MinPrice', max: 'MaxPrice' } as const;

interface PriceFormProps {
  /** The applied price, from which each opening starts. */
  price: Price;
  priceConfirm: (price: Price) => void;
}

export function PriceFilterModal({ visible, onClose, ...form }: PanelControls & PriceFormProps) {
  return (
    <FilterPanel visible={visible} onClose={onClose} label="价格区间" under="filterBar">
      <PriceForm {...form} />
    </FilterPanel>
  );
}

function PriceForm({ price, priceConfirm }: PriceFormProps) {
  const [typed, setTyped] = useState(price);
  // Typing does not change which preset is highlighted.
  const [preset, setPreset] = useState(() => presetOf(price));

  function reset() {
    setTyped(OPEN_PRICE);
    setPreset(undefined);
  }

  function confirm() {
    const fault = priceFault(typed);
    if (fault) ToastUtil.showText(fault);
    else priceConfirm(typed);
  }

  return (
    <>
      <RangeRow
        name="价"
        min={typed.MinPrice}
        max={typed.MaxPrice}
        placeholders={{ min: '自定义最低价', max: '自定义最高价' }}
        keyboardType="decimal-pad"
        maxLength={22}
        onChange={(bound, text) => setTyped((now) => ({ ...now, [FIELD_OF[bound]]: cleanYuan(text) }))}
      />
      <ChipGrid
        items={PRICE_PRESETS}
        labelOf={({ label }) => label}
        isChosen={(each) => each === preset}
        onPress={(tapped) => {
          setPreset(tapped);
          setTyped({ MinPrice: tapped.MinPrice, MaxPrice: tapped.MaxPrice });
        }}
        style={styles.presets}
      />
      <PanelButtons onReset={reset} onConfirm={confirm} />
    </>
  );
}

const styles = StyleSheet.create({
  presets: { paddingTop: space.xs, paddingBottom: space.md },
});
