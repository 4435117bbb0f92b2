import Search from 'lucide-react-native/icons/search';
import { StyleSheet, View } from 'react-native';
import { ClearButton } from '#/components/inputs/ClearButton';
import { TextField } from '#/components/inputs/TextField';
import { CommonLightGrayColor, CommonLineColor, CommonWhite, ThemeColor } from '#/core/constants/colors';
import { fontSize, radius, space } from '#/core/constants/theme';

const LONGEST_SEARCH = 22;

interface SheetSearchProps {
  text: string;
  onChange: (text: string) => void;
  placeholder?: string;
  offersClear: boolean;
  outlined?: boolean;
}

export function SheetSearch({
  text,
  onChange,
  placeholder = '搜索',
  offersClear,
  outlined,
}: SheetSearchProps) {
  return (
    <View style={[styles.box, outlined && styles.outlined]}>
      <Search size={15} color={CommonLightGrayColor} />
      <TextField
        label="搜索"
        value={text}
        placeholder={placeholder}
        maxLength={LONGEST_SEARCH}
        returnKeyType="search"
        onChangeText={onChange}
        style={styles.input}
      />
      {offersClear && <ClearButton onPress={() => onChange('')} />}
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    height: 34,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.sm,
    marginHorizontal: space.md,
    marginBottom: space.md,
    paddingLeft: space.md,
    paddingRight: space.xs,
    borderRadius: radius.pill,
    backgroundColor: CommonLineColor,
  },
  outlined: { borderWidth: 1, borderColor: ThemeColor, backgroundColor: CommonWhite },
  input: { flex: 1, alignSelf: 'stretch', fontSize: fontSize.note },
});
