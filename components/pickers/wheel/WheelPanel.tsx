/*
 * Lays out a toolbar with the cancel and confirm buttons and, below it, a row of wheels. It keeps
 * no state: the caller holds the choice and acts on it in the callbacks. The band has no `top` of
 * its own, so the row's centred alignment puts it at the height of the chosen entries. It is drawn
 * before the wheels so that it lies behind their text.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Button } from '#/components/controls/Button';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { CommonLineColor, CommonSubTitleGrayColor } from '#/core/constants/colors';
import { radius, space } from '#/core/constants/theme';
import { WHEEL_ROW_HEIGHT } from './Wheel';

interface WheelPanelProps {
  /**
   * Without a title the buttons still stand at opposite ends, since the toolbar spreads its
   * children.
   */
  title?: string;
  /** The text of the button that confirms the choice. */
  done: string;
  onDone: () => void;
  onCancel?: () => void;
  /** The wheels, side by side. */
  children: ReactNode;
}

/** What a sheet with wheels holds: its two buttons, and the band behind the chosen row. */
export function WheelPanel({ title, done, onDone, onCancel, children }: WheelPanelProps) {
  return (
    <>
      <View style={[CommonStyle.viewRowBetween, styles.toolbar]}>
        <Button label="取消" variant="text" onPress={onCancel} textStyle={styles.cancel} />
        {title && (
          <Text role="heading" style={CommonStyle.text15DefaultBoldStyle}>
            {title}
          </Text>
        )}
        <Button label={done} variant="text" onPress={onDone} />
      </View>
      <View style={[CommonStyle.viewRow, styles.wheels]}>
        <View style={styles.band} />
        {children}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  toolbar: { height: 50, paddingHorizontal: 20, backgroundColor: CommonLineColor },
  cancel: { fontWeight: 'normal', color: CommonSubTitleGrayColor },
  wheels: { margin: space.lg },
  band: {
    position: 'absolute',
    left: 0,
    right: 0,
    height: WHEEL_ROW_HEIGHT,
    borderRadius: radius.md,
    backgroundColor: CommonLineColor,
  },
});
