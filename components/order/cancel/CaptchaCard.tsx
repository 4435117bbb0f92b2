import RefreshCw from 'lucide-react-native/icons/refresh-cw';
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Button } from '#/components/controls/Button';
import { IconButton } from '#/components/controls/IconButton';
import { TextField } from '#/components/inputs/TextField';
import { Picture } from '#/components/picture/Picture';
import {
  CommonF7F8FC,
  CommonLightGrayColor,
  CommonSubTitleGrayColor,
  CommonTitleGrayColor,
} from '#/core/constants/colors';
import { fontSize, radius, space } from '#/core/constants/theme';

export const CAPTCHA_LENGTH = 4;

interface CaptchaCardProps {
  title: string;
  message: string;
  code: string;
  onChangeCode: (code: string) => void;
  picture?: string;
  /** Stands where the picture would. */
  fallback?: ReactNode;
  onRefresh?: () => void;
  busy?: boolean;
  onConfirm: () => void;
  onCancel: () => void;
}

/** The inside of a dialog that a picture code guards. */
export function CaptchaCard({
  title,
  message,
  code,
  picture,
  fallback = null,
  busy,
  ...on
}: CaptchaCardProps) {
  return (
    <View style={styles.card}>
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
      <Text style={styles.message}>{message}</Text>
      <View style={styles.codeRow}>
        <TextField
          label="图形验证码"
          placeholder="请输入"
          keyboardType="number-pad"
          maxLength={CAPTCHA_LENGTH}
          value={code}
          onChangeText={on.onChangeCode}
          style={styles.field}
        />
        <Picture uri={picture} label="验证码图片" fit="fill" fallback={fallback} style={styles.picture} />
        <IconButton
          label="换一张"
          icon={RefreshCw}
          size={18}
          box={28}
          color={CommonLightGrayColor}
          onPress={on.onRefresh}
        />
      </View>
      <View style={styles.buttons}>
        <Button label="确认" busy={busy} onPress={on.onConfirm} style={styles.button} />
        <Button label="取消" variant="neutral" disabled={busy} onPress={on.onCancel} style={styles.button} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: space.lg, padding: space.lg },
  title: { fontSize: fontSize.title, fontWeight: '600', color: CommonTitleGrayColor, textAlign: 'center' },
  message: { fontSize: fontSize.body, lineHeight: 21, color: CommonSubTitleGrayColor },
  codeRow: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  field: {
    flex: 1,
    height: 40,
    marginRight: space.xs,
    paddingHorizontal: space.md,
    borderRadius: radius.md,
    backgroundColor: CommonF7F8FC,
  },
  picture: { width: 100, height: 40, borderRadius: radius.md, backgroundColor: CommonF7F8FC },
  buttons: { flexDirection: 'row', gap: space.md },
  button: { flex: 1, height: 40 },
});
