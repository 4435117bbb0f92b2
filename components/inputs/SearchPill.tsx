/*
 * Shows a search icon and a ClearableField in a rounded box. The text lives in the parent: typing
 * and clearing both go out through onChange, and the new text comes back as a prop.
 */
import Search from 'lucide-react-native/icons/search';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { CommonLightGrayColor, CommonLineColor } from '#/core/constants/colors';
import { fontSize, radius, space } from '#/core/constants/theme';
import { ClearableField } from './ClearableField';

export interface SearchPillProps {
  text: string;
  onChange: (text: string) => void;
  placeholder?: string;
  maxLength?: number;
  /**
   * Left out, this counts as false, and the field gets clears="never".
   */
  offersClear?: boolean;
  /** Called when the button has cleared the text. */
  onClear?: () => void;
  /**
   * Applies to the outer box, after its own styles, so a caller can change the margins or the
   * height. The input's text style is fixed.
   */
  style?: StyleProp<ViewStyle>;
}

/** The field that narrows the options of a sheet or a picker as the user types. */
export function SearchPill({
  text,
  onChange,
  placeholder = '搜索',
  maxLength,
  offersClear,
  onClear,
  style,
}: SearchPillProps) {
  return (
    <View style={[styles.box, style]}>
      <Search size={15} color={CommonLightGrayColor} />
      <ClearableField
        label="搜索"
        value={text}
        placeholder={placeholder}
        maxLength={maxLength}
        returnKeyType="search"
        onChangeText={onChange}
        clears={offersClear ? 'always' : 'never'}
        onClear={() => {
          // The parent is told of the empty text first, so onClear runs after that update has been
          // requested.
          onChange('');
          onClear?.();
        }}
        style={styles.input}
      />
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
  input: { fontSize: fontSize.note },
});
