/*
 * Supplies the top of the filter sheet: a title bar with a close button, and the search field
 * below it. Both are driven by the caller, which owns the search text and decides what closing
 * means.
 */
import Search from 'lucide-react-native/icons/search';
import X from 'lucide-react-native/icons/x';
import { StyleSheet, Text, View } from 'react-native';
import { IconButton } from '#/components/controls/IconButton';
import { ClearableField } from '#/components/inputs/ClearableField';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { CommonLightGrayColor, CommonLineColor } from '#/core/constants/colors';
import { radius, space } from '#/core/constants/theme';

/**
 * The close button is positioned absolutely, so it takes no room in the row and does not shift the
 * title.
 */
export function ShopAttriHeadTitleView({ title, onClose }: { title: string; onClose: () => void }) {
  return (
    <View style={[CommonStyle.rowCenter, styles.bar]}>
      <Text role="heading" style={CommonStyle.text16BStyle}>
        {title}
      </Text>
      <IconButton label="关闭" icon={X} size={20} onPress={onClose} style={styles.close} />
    </View>
  );
}

/**
 * The field is controlled: a typed letter stays only if the caller passes it back as `text`.
 * `submitBehavior="submit"` keeps the focus on the return key, so the keyboard stays up for more
 * typing.
 */
export function SearchBox({ text, onChange }: { text: string; onChange: (text: string) => void }) {
  return (
    <View style={[CommonStyle.viewRow, styles.box]}>
      <Search size={15} color={CommonLightGrayColor} />
      <ClearableField
        clears="always"
        clearSize={18}
        label="搜索内容"
        placeholder="搜索内容"
        value={text}
        maxLength={80}
        submitBehavior="submit"
        onChangeText={onChange}
        style={styles.input}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { height: 50 },
  close: { position: 'absolute', right: space.xs },
  box: {
    height: 34,
    marginHorizontal: space.md,
    marginBottom: 10,
    paddingLeft: space.md,
    paddingRight: space.xxs,
    borderRadius: radius.pill,
    backgroundColor: CommonLineColor,
  },
  input: { marginLeft: 6 },
});
