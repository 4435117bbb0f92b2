import Search from 'lucide-react-native/icons/search';
import { StyleSheet, View } from 'react-native';
import { ClearableField } from '#/components/inputs/ClearableField';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { CommonLightGrayColor, CommonLineColor } from '#/core/constants/colors';
import { fontSize, radius, space } from '#/core/constants/theme';

interface GameServerSearchProps {
  userInput: string;
  onChangeSearchText: (text: string) => void;
}

export function GameServerSearch({ userInput, onChangeSearchText }: GameServerSearchProps) {
  return (
    <View style={[CommonStyle.viewRow, styles.box]}>
      <Search size={14} color={CommonLightGrayColor} />
      <ClearableField
        clears="always"
        label="搜索区服"
        value={userInput}
        placeholder="关键字或首字母"
        maxLength={22}
        onChangeText={onChangeSearchText}
        style={styles.input}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    height: 32,
    margin: space.md,
    paddingLeft: space.md,
    paddingRight: space.xxs,
    borderRadius: radius.pill,
    backgroundColor: CommonLineColor,
  },
  input: { marginLeft: 6, fontSize: fontSize.note },
});
