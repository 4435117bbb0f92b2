import SearchX from 'lucide-react-native/icons/search-x';
import { FlatList, StyleSheet, Text, View } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { Spinner } from '#/components/lists/Spinner';
import {
  Common333333,
  CommonCCCCCC,
  CommonLightGrayColor,
  CommonLineColor,
  ThemeColor,
} from '#/core/constants/colors';
import { fontSize, radius, space, themeTint } from '#/core/constants/theme';

interface GridOption {
  Id: string | number;
  Name: string;
}

interface OptionGridProps<Option extends GridOption> {
  options: Option[];
  chosenId?: Option['Id'];
  isBusy: boolean;
  wrapsNames?: boolean;
  onPress: (option: Option) => void;
}

export function OptionGrid<Option extends GridOption>({
  options,
  chosenId,
  isBusy,
  wrapsNames,
  onPress,
}: OptionGridProps<Option>) {
  const renderOption = ({ item }: { item: Option }) => {
    const isChosen = item.Id === chosenId;
    return (
      <View style={styles.slot}>
        <Touchable
          role="radio"
          label={item.Name}
          aria-checked={isChosen}
          disabled={isBusy}
          onPress={() => onPress(item)}
          style={[styles.cell, isChosen && styles.chosenCell]}
        >
          <Text
            numberOfLines={wrapsNames ? undefined : 1}
            style={[styles.name, isChosen && styles.chosenName]}
          >
            {item.Name}
          </Text>
        </Touchable>
      </View>
    );
  };

  return (
    <View style={styles.area}>
      {options.length > 0 && (
        <FlatList
          role="radiogroup"
          data={options}
          numColumns={2}
          keyExtractor={(_option, index) => String(index)}
          renderItem={renderOption}
          keyboardShouldPersistTaps="handled"
          showsVerticalScrollIndicator={false}
          style={isBusy && styles.outdated}
          contentContainerStyle={styles.grid}
        />
      )}
      {options.length === 0 && !isBusy && (
        <View style={styles.centre}>
          <SearchX size={36} strokeWidth={1.2} color={CommonCCCCCC} />
          <Text style={styles.nothing}>{' 什么也没找到呢'}</Text>
        </View>
      )}
      {isBusy && <Spinner style={styles.centre} />}
    </View>
  );
}

const styles = StyleSheet.create({
  area: { flex: 1 },
  grid: { paddingHorizontal: space.sm, paddingBottom: space.xs },
  outdated: { opacity: 0.35 },
  slot: { width: '50%', paddingHorizontal: space.xs, paddingBottom: space.sm },
  cell: {
    flexGrow: 1,
    minHeight: 38,
    justifyContent: 'center',
    padding: space.xs,
    borderWidth: 1,
    borderColor: CommonLineColor,
    borderRadius: radius.md,
    backgroundColor: CommonLineColor,
  },
  chosenCell: { borderColor: ThemeColor, backgroundColor: themeTint },
  name: { textAlign: 'center', fontSize: fontSize.note, color: Common333333 },
  chosenName: { color: ThemeColor, fontWeight: '500' },
  centre: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: space.xxl,
    left: 0,
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.sm,
    pointerEvents: 'none',
  },
  nothing: { fontSize: fontSize.note, color: CommonLightGrayColor },
});
