import ChevronLeft from 'lucide-react-native/icons/chevron-left';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { Button } from '#/components/controls/Button';
import { IconButton } from '#/components/controls/IconButton';
import { BottomSheet } from '#/components/dialogs/BottomSheet';
import type { Motion } from '#/components/dialogs/motions';
import type { OverlayControls } from '#/components/dialogs/Overlay';
import { SearchPill, type SearchPillProps } from '#/components/inputs/SearchPill';
import { CommonEEEEEE, CommonTitleGrayColor } from '#/core/constants/colors';
import { fontSize, space } from '#/core/constants/theme';

interface PickerSheetProps extends OverlayControls {
  title: string;
  height: number;
  motion?: Extract<Motion, 'slide' | 'fade'>;
  onBack: () => void;
  onReset: () => void;
  onConfirm: () => void;
  /** Stands at the left; the children are the options beside it. */
  levelColumn: ReactNode;
  search: Pick<SearchPillProps, 'text' | 'onChange' | 'onClear' | 'offersClear'>;
  buttonStyle?: StyleProp<ViewStyle>;
}

/** The frame of the sheets in which something is chosen level by level. */
export function PickerSheet({
  title,
  onBack,
  onReset,
  onConfirm,
  levelColumn,
  search,
  buttonStyle = styles.narrow,
  children,
  ...sheet
}: PickerSheetProps) {
  return (
    <BottomSheet label={title} {...sheet}>
      <View style={styles.header}>
        <IconButton label="返回" icon={ChevronLeft} onPress={onBack} />
        <Text role="heading" numberOfLines={1} style={styles.title}>
          {title}
        </Text>
      </View>

      <View style={styles.body}>
        {levelColumn}
        <View style={styles.options}>
          <SearchPill {...search} placeholder="请输入搜索内容" style={styles.search} />
          {children}
        </View>
      </View>

      <View style={styles.footer}>
        <Button label="重置" variant="outline" onPress={onReset} style={[styles.button, buttonStyle]} />
        <Button label="确定" onPress={onConfirm} style={[styles.button, buttonStyle]} />
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  header: {
    height: 60,
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: space.xs,
    // As wide as the arrow and its margin, which keeps the title in the middle.
    paddingRight: 48,
  },
  title: {
    flex: 1,
    textAlign: 'center',
    fontSize: fontSize.title,
    fontWeight: '600',
    color: CommonTitleGrayColor,
  },
  body: {
    flex: 1,
    flexDirection: 'row',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: CommonEEEEEE,
  },
  search: { marginTop: space.md },
  options: { flex: 1 },
  footer: {
    height: 60,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.md,
    paddingHorizontal: space.lg,
  },
  button: { height: 38 },
  narrow: { width: 160, flexShrink: 1 },
});
