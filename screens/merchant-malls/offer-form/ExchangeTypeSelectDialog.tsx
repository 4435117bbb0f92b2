/*
 * Shows the exchange types as chips in a bottom sheet and reports the one that is pressed. It
 * holds no state: the parent owns both the visibility and the choice, and passes them back in as
 * props.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { BottomSheet } from '#/components/dialogs/BottomSheet';
import { ChipGrid, OptionChip } from '#/components/form/OptionChip';
import type { NamedAttributeValue } from '#/core/api/goods/shopAttributes';
import { space } from '#/core/constants/theme';

interface ExchangeTypeSelectDialogProps {
  visible: boolean;
  data: NamedAttributeValue[];
  /** The `ValueId` of the chosen type. */
  defSelect: number | undefined;
  /**
   * Called on the first press of a chip, as there is no confirm button. The sheet does not close
   * itself, so the parent must also clear `visible`.
   */
  sureClick: (item: NamedAttributeValue) => void;
  closeClick: () => void;
}

/** Chooses how the goods of an offer are handed over. The back key leaves it open. */
export function ExchangeTypeSelectDialog({
  visible,
  data,
  defSelect,
  sureClick,
  closeClick,
}: ExchangeTypeSelectDialogProps) {
  // With `defSelect` undefined no chip is marked. Pressing the chosen chip reports it again.
  return (
    <BottomSheet visible={visible} title="选择交易方式" onMaskPress={closeClick} style={styles.sheet}>
      <ScrollView>
        <ChipGrid style={styles.grid}>
          {data.map((item) => (
            <OptionChip
              key={item.ValueId}
              label={item.ValueName}
              chosen={item.ValueId === defSelect}
              shape="pill"
              height={36}
              onPress={() => sureClick(item)}
            />
          ))}
        </ChipGrid>
      </ScrollView>
    </BottomSheet>
  );
}

/**
 * The minimum height keeps the sheet from shrinking to a sliver when there are only one or two
 * types.
 */
const styles = StyleSheet.create({
  sheet: { minHeight: 200 },
  grid: { paddingHorizontal: space.lg, paddingBottom: space.lg },
});
