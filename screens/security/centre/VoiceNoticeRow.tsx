import { StyleSheet, Text, View } from 'react-native';
import { Switch } from '#/components/controls/Switch';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { space } from '#/core/constants/theme';
import { useVoiceNotice } from './useVoiceNotice';

export function VoiceNoticeRow() {
  const { isOn, save } = useVoiceNotice();
  return (
    <View style={[CommonStyle.viewRow, styles.row]}>
      <View style={styles.texts}>
        <Text style={CommonStyle.text14DefaultStyle}>语音通知</Text>
        <Text style={[CommonStyle.text12LightStyle, styles.note]}>
          开启后，交易中会有网络虚拟号码致电联系您
        </Text>
      </View>
      <Switch label="语音通知" value={isOn} onValueChange={save} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { gap: space.md, paddingHorizontal: space.md, paddingVertical: space.md },
  texts: { flex: 1, gap: space.xs },
  note: { lineHeight: 17 },
});
