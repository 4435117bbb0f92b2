import type { ReactElement } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { searchOptions } from '#/components/form/choices';
import { OptionChip, type OptionChipProps } from '#/components/form/OptionChip';
import { space } from '#/core/constants/theme';
import { SheetSearch } from './SheetSearch';

interface SearchableGridProps {
  options: readonly string[];
  chosen: readonly number[];
  /** No search box when missing. */
  search?: Parameters<typeof SheetSearch>[0];
  /** Which of several equal texts a search result stands for. */
  amongEqual: 'first' | 'last';
  chip: Pick<OptionChipProps, 'multiple' | 'shape' | 'lines'>;
  empty: ReactElement;
  /** Gets the option's position in the whole list. */
  onPress: (index: number, text: string) => void;
}

export function SearchableGrid({
  options,
  chosen,
  search,
  amongEqual,
  chip,
  empty,
  onPress,
}: SearchableGridProps) {
  return (
    <>
      {search && <SheetSearch {...search} />}
      <FlatList
        data={searchOptions(options, search?.text ?? '', amongEqual)}
        numColumns={3}
        keyExtractor={(_cell, position) => String(position)}
        renderItem={({ item: { text, index } }) => (
          <View style={styles.slot}>
            <OptionChip
              {...chip}
              label={text}
              chosen={chosen.includes(index)}
              onPress={() => onPress(index, text)}
            />
          </View>
        )}
        ListEmptyComponent={empty}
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
