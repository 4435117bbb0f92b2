import { ScrollView, StyleSheet } from 'react-native';
import type { GameGoodsType } from '#/core/api/game/goodsTypes';
import { radius, space } from '#/core/constants/theme';
import { ChipGrid } from '#/screens/buy/panels/ChipGrid';
import { FilterPanel, type PanelControls } from '#/screens/buy/panels/FilterPanel';

interface TypeChoice {
  types: GameGoodsType[];
  chosen: GameGoodsType | undefined;
  onChoose: (type: GameGoodsType) => void;
}

interface ChildTypeModalProps extends PanelControls {
  typeChildOptions: GameGoodsType[];
  chlidGoodsType: GameGoodsType | undefined;
  onPressChildTypes: (type: GameGoodsType) => void;
}

export function ChildTypeModal({
  typeChildOptions,
  chlidGoodsType,
  onPressChildTypes,
  ...controls
}: ChildTypeModalProps) {
  return (
    <FilterPanel {...controls} label="选择类型" under="filterBar" style={styles.children}>
      <TypeGrid types={typeChildOptions} chosen={chlidGoodsType} onChoose={onPressChildTypes} />
    </FilterPanel>
  );
}

export function GoodsTypeAllModal({ visible, onClose, ...choice }: PanelControls & TypeChoice) {
  return (
    <FilterPanel visible={visible} onClose={onClose} label="全部商品类型" under="tabs" style={styles.all}>
      <TypeGrid {...choice} />
    </FilterPanel>
  );
}

function TypeGrid({ types, chosen, onChoose }: TypeChoice) {
  return (
    <ScrollView contentContainerStyle={styles.grid}>
      <ChipGrid
        items={types}
        labelOf={(type) => type.Name}
        isChosen={(type) => type.Id === chosen?.Id}
        onPress={(type) => onChoose(type)}
      />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  children: { maxHeight: 327 },
  all: { maxHeight: 300, borderBottomLeftRadius: radius.md, borderBottomRightRadius: radius.md },
  grid: { paddingBottom: space.md },
});
