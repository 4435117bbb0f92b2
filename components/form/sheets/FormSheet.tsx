import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import { Button } from '#/components/controls/Button';
import { CloseButton } from '#/components/controls/CloseButton';
import { BottomSheet } from '#/components/dialogs/BottomSheet';
import {
  CommonLightGrayColor,
  CommonPlateGrayColor,
  CommonTitleGrayColor,
  CommonWhite,
} from '#/core/constants/colors';
import { fontSize, radius, space } from '#/core/constants/theme';
import { useBottomInset } from '#/core/platform/bottomInset';
import { isFilled } from '#/core/validation/emptiness';
import { FormModalDefaultTips } from './FormModalDefaultTips';

interface FormSheetProps {
  visible: boolean;
  /** The accessible name. */
  label: string;
  tips?: string | null;
  height?: number;
  /** The height if there are `tips`, including their band. */
  heightWithTips?: number;
  /** Without a handler, a tap on the background or the back key does nothing. */
  onBackgroundTap?: () => void;
  onBackKey?: () => void;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** The frame of every sheet of the form kit, under the band with the field's tips. */
export function FormSheet({
  visible,
  label,
  tips,
  height = 420,
  heightWithTips = 500,
  onBackgroundTap,
  onBackKey,
  style,
  children,
}: FormSheetProps) {
  const bottom = useBottomInset();
  return (
    <BottomSheet
      visible={visible}
      label={label}
      onClose={onBackKey}
      onMaskPress={onBackgroundTap ?? null}
      style={styles.frame}
    >
      {/* Sets the height here, so that a closing sheet keeps it, even if the parent clears the tips. */}
      <View style={[styles.content, { height: (isFilled(tips) ? heightWithTips : height) + bottom }]}>
        {isFilled(tips) && <FormModalDefaultTips defaultTips={tips} />}
        <View style={[styles.panel, { paddingBottom: bottom }, style]}>{children}</View>
      </View>
    </BottomSheet>
  );
}

interface SheetHeaderProps {
  title?: string;
  /** Shown in small type after the title. */
  note?: string;
  height?: number;
  ruled?: boolean;
  titleStyle?: StyleProp<TextStyle>;
  /** Shows the close icon. */
  onClose?: () => void;
}

export function SheetHeader({ title, note, height = 50, ruled, titleStyle, onClose }: SheetHeaderProps) {
  return (
    <View style={[styles.header, { height }, ruled && styles.ruled]}>
      <Text role="heading" numberOfLines={1} style={[styles.title, titleStyle]}>
        {title}
      </Text>
      {note ? <Text style={styles.note}>{note}</Text> : null}
      {onClose && <SheetCloseButton onPress={onClose} />}
    </View>
  );
}

/** The close button in the top right corner of its parent view. */
export const SheetCloseButton = ({ onPress }: { onPress: () => void }) => (
  <CloseButton onPress={onPress} style={styles.close} />
);

type SheetButton = [label: string, onPress: () => void];

/** The bar at a sheet's foot. */
export function SheetButtons({ outlined, filled }: { outlined?: SheetButton; filled: SheetButton }) {
  return (
    <View style={styles.bar}>
      {outlined && (
        <Button label={outlined[0]} variant="outline" onPress={outlined[1]} style={styles.button} />
      )}
      <Button label={filled[0]} onPress={filled[1]} style={styles.button} />
    </View>
  );
}

const styles = StyleSheet.create({
  frame: {
    paddingBottom: 0,
    borderTopLeftRadius: 0,
    borderTopRightRadius: 0,
    backgroundColor: 'transparent',
  },
  content: { flexShrink: 1 },
  panel: {
    flex: 1,
    borderTopLeftRadius: radius.lg,
    borderTopRightRadius: radius.lg,
    backgroundColor: CommonWhite,
    overflow: 'hidden',
  },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.xs,
    paddingHorizontal: 52,
  },
  ruled: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: CommonPlateGrayColor },
  title: { flexShrink: 1, fontSize: fontSize.title, fontWeight: 'bold', color: CommonTitleGrayColor },
  note: { fontSize: fontSize.caption, color: CommonLightGrayColor },
  close: { position: 'absolute', top: space.xxs, right: space.xs },
  bar: { flexDirection: 'row', gap: space.md, padding: space.md },
  button: { flex: 1 },
});
