import Check from 'lucide-react-native/icons/check';
import { StyleSheet, Text, View } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { CommonStyle } from '#/components/styles/CommonStyle';
import type { GoodsSortType } from '#/core/api/goods/goodsQuery';
import { CommonTitleGrayColor, ThemeColor } from '#/core/constants/colors';
import { fontSize, space } from '#/core/constants/theme';
import { FilterPanel } from '#/screens/buy/panels/FilterPanel';
import { SORT_NAMES } from '#/screens/buy/query/sorts';
import { sortsFor } from './filters';
import type { TypePath } from './goods-type/typePath';

interface GoodListSortModalProps {
  show: boolean;
  typeShowName: TypePath;
  sortName: string;
  selecteSortItem: (code: GoodsSortType) => void;
  closeModal: () => void;
}

/** The drop-down of the orders that suit the chosen goods type. */
export function GoodListSortModal({
  show,
  typeShowName,
  sortName,
  selecteSortItem,
  closeModal,
}: GoodListSortModalProps) {
  return (
    <FilterPanel label="排序方式" under="chips" visible={show} onClose={closeModal} style={styles.panel}>
      {sortsFor(typeShowName).map((code) => {
        const name = SORT_NAMES[code];
        const isCurrent = name === sortName;
        return (
          <Touchable
            key={code}
            label={name}
            role="radio"
            feedback="highlight"
            aria-checked={isCurrent}
            onPress={() => selecteSortItem(code)}
            style={[CommonStyle.viewRow, styles.row]}
          >
            <View style={styles.mark}>
              {isCurrent && <Check size={16} color={ThemeColor} strokeWidth={2.4} />}
            </View>
            <Text style={[styles.name, isCurrent && styles.current]}>{name}</Text>
          </Touchable>
        );
      })}
    </FilterPanel>
  );
}

const styles = StyleSheet.create({
  panel: { maxHeight: 265, paddingBottom: space.md },
  row: { height: 36, paddingLeft: 27 },
  mark: { width: space.xl },
  name: { fontSize: fontSize.body, color: CommonTitleGrayColor },
  current: { fontWeight: '600', color: ThemeColor },
});
