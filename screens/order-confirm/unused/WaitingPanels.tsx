import Wrench from 'lucide-react-native/icons/wrench';
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Button } from '#/components/controls/Button';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { CommonPlateGrayColor, ThemeColor } from '#/core/constants/colors';
import { space } from '#/core/constants/theme';

function Panel({ left, title, children }: { left: ReactNode; title: string; children: ReactNode }) {
  return (
    <View style={styles.panel}>
      <View style={styles.left}>{left}</View>
      <View style={styles.texts}>
        <Text style={CommonStyle.text13BoldDefaultStyle}>{title}</Text>
        {children}
      </View>
    </View>
  );
}

interface QueuePanelProps {
  num: number | string | undefined;
  level: string | undefined;
  /** `undefined` unless the user holds the privilege. */
  onUsePrivilege: (() => void) | undefined;
}

export function QueuePanel({ num, level, onUsePrivilege }: QueuePanelProps) {
  const place = (
    <>
      <Text style={CommonStyle.text22BThemeStyle}>{num}</Text>
      <Text style={CommonStyle.text12LightStyle}>您的队列</Text>
    </>
  );
  return (
    <Panel left={place} title="对不起，当前客服全部繁忙！">
      {onUsePrivilege ? (
        <>
          <Text style={CommonStyle.text12LightStyle}>
            您是<Text style={CommonStyle.text12ThemeStyle}>{level}</Text>会员，拥有客服优先特权
          </Text>
          <Button label="使用特权" size="small" onPress={onUsePrivilege} style={styles.button} />
        </>
      ) : (
        <Text style={CommonStyle.text12LightStyle}>您可继续购买，当有空闲客服时自动为您分配</Text>
      )}
    </Panel>
  );
}

export function MaintenancePanel() {
  return (
    <Panel left={<Wrench size={30} color={ThemeColor} />} title="游戏正在维护中，暂时无法选择客服">
      <Text style={CommonStyle.text12LightStyle}>您可继续购买，当维护结束后自动为您分配客服</Text>
    </Panel>
  );
}

const styles = StyleSheet.create({
  panel: { flexDirection: 'row', paddingTop: space.xs, paddingBottom: space.md },
  left: {
    width: 80,
    alignItems: 'center',
    justifyContent: 'center',
    borderRightWidth: StyleSheet.hairlineWidth,
    borderRightColor: CommonPlateGrayColor,
  },
  texts: { flex: 1, justifyContent: 'center', gap: space.xs, paddingHorizontal: space.md },
  button: { alignSelf: 'flex-start', marginTop: space.xxs },
});
