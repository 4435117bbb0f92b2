/*
 * Draws the drop-down of handover options as one grid of chips inside a filter panel. The parent
 * owns the state: it passes the options, the name of the chosen one and `show`, and a press only
 * reports the option back. A null or undefined list gives an empty grid.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { space } from '#/core/constants/theme';
import { ChipGrid } from '#/screens/buy/panels/ChipGrid';
import { FilterPanel } from '#/screens/buy/panels/FilterPanel';

interface GoodsExchangeModalProps<Option> {
  show: boolean;
  typeShowName: readonly Option[] | null | undefined;
  /** The `ValueName` of the chosen option. */
  typeName?: string;
  /**
   * Receives the whole option, not just its name. Nothing here closes the panel after the call, so
   * that is up to the receiver.
   */
  selectedType: (option: Option) => void;
  /** Must set `show` back to false. */
  closeModal?: () => void;
}

/** The drop-down of the ways in which goods are handed over. */
export function GoodsExchangeModal<Option extends { ValueName?: string }>({
  show,
  typeShowName,
  typeName,
  selectedType,
  closeModal,
}: GoodsExchangeModalProps<Option>) {
  return (
    <FilterPanel
      label="交易方式"
      under="chips"
      visible={show}
      onClose={() => closeModal?.()}
      style={styles.panel}
    >
      <ScrollView contentContainerStyle={styles.chips}>
        <ChipGrid
          outlined
          pillHeight={40}
          items={typeShowName ?? []}
          labelOf={({ ValueName }) => ValueName ?? ''}
          isChosen={({ ValueName }) => ValueName === typeName}
          onPress={(option) => selectedType(option)}
        />
      </ScrollView>
    </FilterPanel>
  );
}

const styles = StyleSheet.create({
  panel: { maxHeight: 265 },
  chips: { paddingBottom: space.lg },
});
