import LockKeyhole from 'lucide-react-native/icons/lock-keyhole';
import Smartphone from 'lucide-react-native/icons/smartphone';
import { StyleSheet, Text } from 'react-native';
import { GradientIcon } from '#/components/art/GradientIcon';
import { CheckMark } from '#/components/controls/CheckMark';
import { Touchable } from '#/components/controls/Touchable';
import { CommonAlert } from '#/components/dialogs/CommonAlert';
import { CodeRow } from '#/components/inputs/CodeRow';
import { useBoundCodeButton } from '#/components/inputs/useBoundCodeButton';
import { Page } from '#/components/layout/Page';
import { RuledCard } from '#/components/layout/RuledCard';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { DEFAULT_WAY_PURPOSE, VerifyWay } from '#/core/api/securityverify/configuration';
import { SendWay } from '#/core/api/thirdbind/boundCode';
import { CommonF7F8FC } from '#/core/constants/colors';
import { radius, space } from '#/core/constants/theme';
import { useThrottledPress } from '#/core/hooks/useThrottledPress';
import { type DefaultWay, useSafetyVerifyWay } from './useSafetyVerifyWay';

const THROTTLE_MS = 1500;

const CODE = { way: SendWay.Phone, purpose: DEFAULT_WAY_PURPOSE, first: '获取验证码' };

const ROWS = [
  {
    way: VerifyWay.Phone,
    title: '手机验证码',
    icon: Smartphone,
    colors: ['#5FB0FF', '#2A82E4'],
    there: '已绑定',
    missing: '未绑定',
  },
  {
    way: VerifyWay.PayPassword,
    title: '支付密码',
    icon: LockKeyhole,
    colors: ['#FFB35C', '#F57B1B'],
    there: '已设置',
    missing: '未设置',
  },
] as const;

export function SafetyVerifyWay() {
  const { chosen, isAvailable, choose, asked, ...dialog } = useSafetyVerifyWay();
  const codeButton = useBoundCodeButton(CODE);
  const press = useThrottledPress(choose, THROTTLE_MS, (way: DefaultWay) => way);

  return (
    <Page scroll>
      <RuledCard inset={space.md}>
        {ROWS.map(({ way, title, icon, colors, there, missing }) => (
          <Touchable
            key={way}
            role="radio"
            label={title}
            aria-checked={way === chosen}
            disabled={!isAvailable[way]}
            onPress={() => press(way)}
            style={[CommonStyle.viewRow, styles.row]}
          >
            <GradientIcon icon={icon} colors={colors} style={styles.icon} />
            <Text style={[CommonStyle.text14DefaultStyle, styles.title]}>{title}</Text>
            <Text style={isAvailable[way] ? CommonStyle.text14LightStyle : CommonStyle.text14ThemeStyle}>
              {isAvailable[way] ? there : missing}
            </Text>
            <CheckMark checked={way === chosen} disabled={!isAvailable[way]} />
          </Touchable>
        ))}
      </RuledCard>
      <CommonAlert
        visible={asked === VerifyWay.Phone}
        title="您确定切换为“手机验证码”吗？"
        cancel="取消"
        cancelClick={dialog.close}
        sureClick={dialog.confirmPhone}
      />
      <CommonAlert
        visible={asked === VerifyWay.PayPassword}
        title="手机验证码"
        message="您确定要更换安全验证方式吗？"
        custom={
          <CodeRow
            code={dialog.code}
            onChangeCode={dialog.setCode}
            button={codeButton}
            extraStyle={styles.code}
          />
        }
        cancel="取消"
        cancelClick={dialog.close}
        sureClick={dialog.confirmPayPassword}
      />
    </Page>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 60, gap: space.md, paddingHorizontal: space.md },
  icon: { width: 32, height: 32, borderRadius: radius.md },
  title: { flex: 1 },
  code: {
    marginTop: space.lg,
    marginHorizontal: space.lg,
    paddingHorizontal: space.md,
    borderRadius: radius.md,
    backgroundColor: CommonF7F8FC,
  },
});
