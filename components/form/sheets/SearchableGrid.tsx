import type { ReactElement } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { searchOptions } from '#/components/form/choices';
import { OptionChip } from '#/components/form/OptionChip';
import { space } from '#/core/constants/theme';
import { SheetSearch } from './SheetSearch';

export interface GridLook {
  /** Draws round chips with up to two lines, instead of boxes with one. */
  pills?: boolean;
  /** Which option a search result stands for, if several have the same text. */
  amongEqual: 'first' | 'last';
  empty: ReactElement;
  outlinesSearch?: boolean;
  /** Shows no clear button while the search holds only blanks. */
  keepsBlanks?: boolean;
}

interface SearchableGridProps extends GridLook {
  options: readonly string[];
  chosen: readonly number[];
  multiple?: boolean;
  search: string;
  /** No search box when missing. */
  onSearch?: (text: string) => void;
  /** Gets the option's position in the whole list. */
  onPress: (index: number) => void;
}

export function SearchableGrid({ options, chosen, search, onSearch, onPress, ...look }: SearchableGridProps) {
  return (
    <>
      {onSearch && (
        <SheetSearch
          text={search}
          onChange={onSearch}
          offersClear={(look.keepsBlanks ? search.trim() : search) !== ''}
          outlined={look.outlinesSearch}
        />
      )}
      <FlatList
        data={searchOptions(options, search, look.amongEqual)}
        numColumns={3}
        keyExtractor={(_cell, position) => String(position)}
        renderItem={({ item: { text, index } }) => (
          <View style={styles.slot}>
            <OptionChip
              label={text}
              chosen={chosen.includes(index)}
              multiple={look.multiple}
              shape={look.pills ? 'pill' : 'box'}
              lines={look.pills ? 2 : 1}
              onPress={() => onPress(index)}
            />
          </View>
        )}
        ListEmptyComponent={look.empty}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.grid}
      />
    </>
  );
}

const styles = StyleSheet.create({
  grid: { paddingHorizontal: space.sm },
  slot: { width: `${100 / 3}%`, paddingHorizontal: space.xs, paddingBottom: 10 },
});
