import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { FilledField } from '#/components/inputs/FilledField';
import { Picture } from '#/components/picture/Picture';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { CommonF7F8FC, ThemeColor } from '#/core/constants/colors';
import { fontSize, radius, space } from '#/core/constants/theme';

export const IMAGE_CODE_LENGTH = 4;

interface ImageCodeFieldProps {
  placeholder: string;
  code: string;
  onChangeCode: (code: string) => void;
  /** A PNG in base64, as the services send it. */
  picture?: string;
  /** Drawn inside the input, after the typed digits. */
  mark?: ReactNode;
  /** Shown while there is no picture. */
  fallback?: ReactNode;
  /** Pass this only if the picture failed to load: a retry button then replaces the picture. */
  onRetry?: () => unknown;
  /** Drawn after the picture. */
  children?: ReactNode;
}

/** The field for the four digits that the picture beside it shows. */
export function ImageCodeField({
  placeholder,
  code,
  onChangeCode,
  picture,
  mark,
  fallback = null,
  onRetry,
  children,
}: ImageCodeFieldProps) {
  return (
    <View style={[CommonStyle.viewRow, styles.row]}>
      <FilledField
        label="图形验证码"
        placeholder={placeholder}
        autoFocus
        keyboardType="number-pad"
        maxLength={IMAGE_CODE_LENGTH}
        value={code}
        onChangeText={onChangeCode}
        clears="never"
        trailing={mark}
        boxStyle={styles.box}
      />
      {onRetry ? (
        <Touchable label="重新加载" onPress={onRetry} style={[styles.picture, styles.retry]}>
          <Text style={styles.retryText}>重新加载</Text>
        </Touchable>
      ) : (
        <Picture
          uri={picture && `data:image/png;base64,${picture}`}
          label="验证码图片"
          fit="fill"
          fallback={fallback}
          style={styles.picture}
        />
      )}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { gap: space.xs },
  box: { flex: 1, height: 40, marginRight: space.xs },
  picture: { width: 100, height: 40, borderRadius: radius.md, backgroundColor: CommonF7F8FC },
  retry: { alignItems: 'center', justifyContent: 'center' },
  retryText: { fontSize: fontSize.caption, color: ThemeColor },
});
