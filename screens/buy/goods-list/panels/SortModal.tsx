import { StyleSheet } from 'react-native';
import type { GoodsSortType } from '#/core/api/goods/goodsQuery';
import { space } from '#/core/constants/theme';
import { FilterPanel, type PanelControls } from '#/screens/buy/panels/FilterPanel';
import { SORT_NAMES } from '#/screens/buy/query/sorts';
import { ChoiceRow } from './ChoiceRow';

interface SortModalProps extends PanelControls {
  sortList: GoodsSortType[];
  sortType: GoodsSortType;
  onPressItemSort: (sortType: GoodsSortType) => void;
}

export function SortModal({ sortList, sortType, onPressItemSort, ...controls }: SortModalProps) {
  return (
    <FilterPanel {...controls} label="排序方式" under="filterBar" style={styles.panel}>
      {sortList.map((id) => (
        <ChoiceRow
          key={id}
          name={SORT_NAMES[id]}
          isMarked={id === sortType}
          onPress={() => onPressItemSort(id)}
        />
      ))}
    </FilterPanel>
  );
}

const styles = StyleSheet.create({
  panel: { paddingBottom: space.sm },
});
