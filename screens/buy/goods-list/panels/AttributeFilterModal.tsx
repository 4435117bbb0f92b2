import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { AttributeKind } from '#/core/api/goods/shopAttributes';
import { space } from '#/core/constants/theme';
import type { ShopAttributeFilter } from '#/core/goods/attributeFilter';
import { ChipGrid } from '#/screens/buy/panels/ChipGrid';
import { FilterPanel } from '#/screens/buy/panels/FilterPanel';
import { PanelButtons } from '#/screens/buy/panels/PanelButtons';
import { RangeRow } from '#/screens/buy/panels/RangeRow';
import { cleared, isOfKind, selectAttribute } from '#/screens/buy/query/attributes';

const OPTION_KINDS = [AttributeKind.Single, AttributeKind.Select, AttributeKind.Multiple];

interface AttributeFormProps {
  chip: ShopAttributeFilter;
  onClickSure: (entry: ShopAttributeFilter) => void;
  onClickRest?: () => void;
}

interface AttributeFilterModalProps extends Omit<AttributeFormProps, 'chip'> {
  /** The attribute to edit; the panel is closed without one. */
  chip: ShopAttributeFilter | undefined;
  onClose: () => void;
}

export function AttributeFilterModal({ chip, onClose, ...form }: AttributeFilterModalProps) {
  return (
    <FilterPanel
      visible={chip !== undefined}
      onClose={onClose}
      label="属性筛选"
      under="chips"
      style={styles.panel}
    >
      {chip && <AttributeForm key={chip.AttributeTypeIdentify} chip={chip} {...form} />}
    </FilterPanel>
  );
}

function AttributeForm({ chip, onClickSure, onClickRest }: AttributeFormProps) {
  const [entry, setEntry] = useState(chip);

  function reset() {
    setEntry(cleared);
    onClickRest?.();
  }

  return (
    <>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        {isOfKind(entry, OPTION_KINDS) && (
          <ChipGrid
            items={entry.AttributeTypeValueList}
            labelOf={(option) => option.AttributeTypeValueName}
            isChosen={(option) => option.selected}
            onPress={(option) => setEntry((now) => selectAttribute(now, option))}
          />
        )}
        {entry.isRange && (
          <RangeRow
            name={entry.AttributeTypeName}
            min={entry.min}
            max={entry.max}
            maxLength={9}
            keyboardType={entry.AttributeSelectType === AttributeKind.NumberRange ? 'numeric' : 'default'}
            onChange={(bound, text) => setEntry((now) => ({ ...now, [bound]: text }))}
          />
        )}
      </ScrollView>
      <PanelButtons onReset={reset} onConfirm={() => onClickSure(entry)} />
    </>
  );
}

const styles = StyleSheet.create({
  panel: { maxHeight: 380 },
  content: { paddingTop: space.xs, paddingBottom: space.md },
});
