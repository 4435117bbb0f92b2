import { ScrollView, StyleSheet, Text } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { CommonSeparator } from '#/components/layout/CommonSeparator';
import { Spinner } from '#/components/lists/Spinner';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { CommonSubTitleGrayColor } from '#/core/constants/colors';
import { fontSize, space } from '#/core/constants/theme';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import { ChipGrid } from '#/screens/buy/panels/ChipGrid';
import { FilterPanel } from '#/screens/buy/panels/FilterPanel';
import { type TypeGridOptions, useTypeGrid } from './useTypeGrid';

interface GoodsTypeModalProps extends Omit<TypeGridOptions, 'onRenewal'> {
  show: boolean;
  closeModal: () => void;
}

/** The drop-down of a game's goods types. A type with child types opens those in its place. */
export function GoodsTypeModal({ show, closeModal, ...options }: GoodsTypeModalProps) {
  function openRenewal() {
    closeModal();
    NavigationHelper.pushNextComponent('FirstChargeVerification', '');
  }

  return (
    <FilterPanel label="商品类型" under="chips" visible={show} onClose={closeModal} style={styles.panel}>
      <TypeGrid {...options} onRenewal={openRenewal} />
    </FilterPanel>
  );
}

function TypeGrid(options: TypeGridOptions) {
  const { grid, showsChildren, pressRow, resetType } = useTypeGrid(options);
  if (!grid) return <Spinner style={styles.waiting} />;

  return (
    <>
      <ScrollView contentContainerStyle={styles.chips}>
        <ChipGrid
          outlined
          pillHeight={40}
          items={grid.rows}
          labelOf={({ Name }) => Name}
          isChosen={(_row, index) => index === grid.highlighted}
          onPress={pressRow}
        />
      </ScrollView>
      {showsChildren && (
        <>
          <CommonSeparator leftMargin={0} />
          <Touchable label="重置" onPress={resetType} style={[CommonStyle.rowCenter, styles.reset]}>
            <Text style={styles.resetText}>重置</Text>
          </Touchable>
        </>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  panel: { maxHeight: 265 },
  waiting: { height: 116 },
  chips: { paddingBottom: space.lg },
  reset: { height: 44 },
  resetText: { fontSize: fontSize.body, color: CommonSubTitleGrayColor },
});
