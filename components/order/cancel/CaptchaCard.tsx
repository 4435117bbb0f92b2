import RefreshCw from 'lucide-react-native/icons/refresh-cw';
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { ImageCodeField } from '#/components/captcha/ImageCodeField';
import { Button } from '#/components/controls/Button';
import { IconButton } from '#/components/controls/IconButton';
import { CommonLightGrayColor, CommonSubTitleGrayColor, CommonTitleGrayColor } from '#/core/constants/colors';
import { fontSize, space } from '#/core/constants/theme';

interface CaptchaCardProps {
  title: string;
  message: string;
  code: string;
  onChangeCode: (code: string) => void;
  /** A PNG in base64. */
  picture?: string;
  /** Shown while there is no picture. */
  fallback?: ReactNode;
  onRefresh?: () => void;
  /** The picture has failed to load. */
  hasFailed?: boolean;
  busy?: boolean;
  onConfirm: () => void;
  onCancel: () => void;
}

/** The content of a dialog that asks for a picture code. */
export function CaptchaCard({
  title,
  message,
  code,
  picture,
  fallback,
  hasFailed,
  busy,
  ...on
}: CaptchaCardProps) {
  return (
    <View style={styles.card}>
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
      <Text style={styles.message}>{message}</Text>
      <ImageCodeField
        placeholder="请输入"
        code={code}
        onChangeCode={on.onChangeCode}
        picture={picture}
        fallback={fallback}
        onRetry={hasFailed ? on.onRefresh : undefined}
      >
        <IconButton
          label="换一张"
          icon={RefreshCw}
          size={18}
          box={28}
          color={CommonLightGrayColor}
          onPress={on.onRefresh}
        />
      </ImageCodeField>
      <View style={styles.buttons}>
        <Button submits label="确认" busy={busy} onPress={on.onConfirm} style={styles.button} />
        <Button label="取消" variant="neutral" disabled={busy} onPress={on.onCancel} style={styles.button} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: space.lg, padding: space.lg },
  title: { fontSize: fontSize.title, fontWeight: '600', color: CommonTitleGrayColor, textAlign: 'center' },
  message: { fontSize: fontSize.body, lineHeight: 21, color: CommonSubTitleGrayColor },
  buttons: { flexDirection: 'row', gap: space.md },
  button: { flex: 1, height: 40 },
});
