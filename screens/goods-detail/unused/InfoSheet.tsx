import type { ReactNode } from 'react';
import { ScrollView, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Button } from '#/components/controls/Button';
import { BottomSheet } from '#/components/dialogs/BottomSheet';
import { goodsGradient, space } from '#/core/constants/theme';
import { useDraft } from '#/core/hooks/useDraft';

interface InfoSheetProps {
  title: string;
  visible: boolean;
  onClose?: () => void;
  motion?: 'fade' | 'slide';
  contentStyle: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A sheet with information only. It closes itself, and then calls `onClose`. */
export function InfoSheet({ title, visible, onClose, motion, contentStyle, children }: InfoSheetProps) {
  const [isShown, setShown] = useDraft(visible);
  const close = () => {
    setShown(false);
    onClose?.();
  };

  return (
    <BottomSheet visible={isShown} title={title} motion={motion} headerRight={false} onClose={close}>
      <ScrollView style={styles.scroller} contentContainerStyle={[styles.content, contentStyle]}>
        {children}
      </ScrollView>
      <Button label="确定" gradient={goodsGradient} onPress={close} style={styles.button} />
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  scroller: { maxHeight: 360 },
  content: { paddingHorizontal: space.lg, paddingVertical: space.sm },
  button: { margin: space.lg },
});
