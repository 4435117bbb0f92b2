import CircleX from 'lucide-react-native/icons/circle-x';
import Search from 'lucide-react-native/icons/search';
import { StyleSheet, TextInput, View } from 'react-native';
import { IconButton } from '#/components/controls/IconButton';
import { CommonLightGrayColor, CommonLineColor, CommonTitleGrayColor } from '#/core/constants/colors';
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
      <TextInput
        aria-label="搜索"
        value={text}
        onChangeText={onChange}
        placeholder="请输入搜索内容"
        placeholderTextColor={CommonLightGrayColor}
        autoCapitalize="none"
        autoCorrect={false}
        returnKeyType="search"
        style={styles.input}
      />
      {clearable && text !== '' && (
        <IconButton
          label="清除"
          icon={CircleX}
          size={16}
          box={32}
          color={CommonLightGrayColor}
          onPress={() => onChange('')}
        />
      )}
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
    borderRadius: radius.pill,
    backgroundColor: CommonLineColor,
  },
  input: {
    flex: 1,
    minWidth: 0,
    paddingVertical: 0,
    paddingHorizontal: space.sm,
    fontSize: fontSize.note,
    color: CommonTitleGrayColor,
    outlineWidth: 0,
    outlineStyle: 'solid',
  },
});
