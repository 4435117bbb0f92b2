import LockKeyhole from 'lucide-react-native/icons/lock-keyhole';
import Mail from 'lucide-react-native/icons/mail';
import Smartphone from 'lucide-react-native/icons/smartphone';
import { StyleSheet, Text } from 'react-native';
import { useHeaderMenu } from '#/components/header/useHeaderMenu';
import { LinkRow } from '#/components/layout/LinkRow';
import { Page } from '#/components/layout/Page';
import { RuledCard } from '#/components/layout/RuledCard';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { ThemeColor } from '#/core/constants/colors';
import { space } from '#/core/constants/theme';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import type { CardVerifyWay } from '#/core/navigation/params/pay';
import { ADD_CARD_TITLE, useRoadPress } from '#/screens/pay/withdraw-cards/addCardRoad';
import { useAllowedWays } from './useAllowedWays';

const ICONS = { ByPayPwd: LockKeyhole, ByPhone: Smartphone, ByEmail: Mail };

export function BindCardChooseWay() {
  useHeaderMenu();
  const ways = useAllowedWays();
  const tapInfoItem = useRoadPress((verifyWay: CardVerifyWay, content: string) =>
    NavigationHelper.pushNextComponent('BindCardIdentityVerify', ADD_CARD_TITLE, { verifyWay, content }),
  );

  return (
    <Page>
      <Text role="heading" style={[CommonStyle.text18BStyle, styles.heading]}>
        请选择身份验证方式
      </Text>
      <RuledCard inset={space.md}>
        {ways.map(({ key, name, remark }) => {
          const Icon = ICONS[key];
          return (
            <LinkRow
              key={key}
              title={name}
              value={remark}
              leading={<Icon size={20} color={ThemeColor} strokeWidth={1.8} />}
              onPress={() => tapInfoItem(key, remark)}
              style={styles.row}
            />
          );
        })}
      </RuledCard>
    </Page>
  );
}

const styles = StyleSheet.create({
  heading: { marginTop: space.lg, marginBottom: space.xs, marginHorizontal: space.lg },
  row: { minHeight: 58 },
});
