import { StyleSheet } from 'react-native';
import { SearchPill, type SearchPillProps } from '#/components/inputs/SearchPill';
import { CommonWhite, ThemeColor } from '#/core/constants/colors';

const LONGEST_SEARCH = 22;

interface SheetSearchProps extends Omit<SearchPillProps, 'style'> {
  outlined?: boolean;
}

export function SheetSearch({ outlined, maxLength = LONGEST_SEARCH, ...search }: SheetSearchProps) {
  return <SearchPill {...search} maxLength={maxLength} style={outlined && styles.outlined} />;
}

const styles = StyleSheet.create({
  outlined: { borderWidth: 1, borderColor: ThemeColor, backgroundColor: CommonWhite },
});
