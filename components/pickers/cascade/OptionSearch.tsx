import Search from 'lucide-react-native/icons/search';
import { StyleSheet, View } from 'react-native';
import { ClearButton } from '#/components/inputs/ClearButton';
import { TextField } from '#/components/inputs/TextField';
import { CommonLightGrayColor, CommonLineColor } from '#/core/constants/colors';
import { fontSize, radius, space } from '#/core/constants/theme';

interface OptionSearchProps {
  text: string;
  onChange: (text: string) => void;
  clearable?: boolean;
}

export function OptionSearch({ text, onChange, clearable }: OptionSearchProps) {
  return (
    <View style={styles.box}>
      <Search size={15} color={CommonLightGrayColor} />
      <TextField
        label="搜索"
        value={text}
        placeholder="请输入搜索内容"
        returnKeyType="search"
        onChangeText={onChange}
        style={styles.input}
      />
      {clearable && text !== '' && <ClearButton onPress={() => onChange('')} />}
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    height: 34,
    flexDirection: 'row',
    alignItems: 'center',
    margin: space.md,
    paddingLeft: space.md,
    paddingRight: space.xs,
    borderRadius: radius.pill,
    backgroundColor: CommonLineColor,
  },
  input: { flex: 1, alignSelf: 'stretch', marginLeft: space.sm, fontSize: fontSize.note },
});
