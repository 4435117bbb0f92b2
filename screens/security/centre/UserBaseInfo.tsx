import { StyleSheet } from 'react-native';
import { LinkRow } from '#/components/layout/LinkRow';
import { Page } from '#/components/layout/Page';
import { RuledCard } from '#/components/layout/RuledCard';
import { goToRuleDetail, RulePage } from '#/core/agreements/goToRuleDetail';
import { UserCancelLoginNoti } from '#/core/constants/events';
import { space } from '#/core/constants/theme';
import { useAppEvent } from '#/core/events/useAppEvent';
import { holdsDraft } from '#/core/navigation/drafts';
import { closeScreen, endFlowAt, openRoutes, pushTitled } from '#/core/navigation/navigate';
import type { ScreenProps } from '#/core/navigation/routes';
import { CacheRow } from './CacheRow';
import { IdentityCard } from './IdentityCard';
import { SignOutButton } from './SignOutButton';
import { securityRows } from './securityRows';
import { useAccount } from './useAccount';
import { VersionRow } from './VersionRow';
import { VoiceNoticeRow } from './VoiceNoticeRow';

/** The security centre, to which every change of the account's security returns. */
export function UserBaseInfo({ route }: ScreenProps<'UserBaseInfo'>) {
  const account = useAccount();
  useAppEvent(UserCancelLoginNoti, () => {
    closeScreen(route.key);
    // If the login was opened from a form that the user has begun, they stay there.
    if (!openRoutes().slice(-1).some(holdsDraft)) endFlowAt('Mine');
  });

  return (
    <Page scroll contentStyle={styles.content}>
      <IdentityCard account={account} onPress={() => pushTitled('UserInfoSetting', '')} />
      <RuledCard inset={space.md}>
        {securityRows(account).map(({ title, value, isDue, open }) => (
          <LinkRow key={title} title={title} value={value} isDue={isDue} onPress={open} />
        ))}
      </RuledCard>
      <RuledCard inset={space.md}>
        <LinkRow title="第三方绑定" onPress={() => pushTitled('ThirdBindSet', '第三方绑定')} />
        <LinkRow title="消息订阅管理" onPress={() => pushTitled('MessageSubscribe', '会员消息订阅')} />
        <LinkRow title="安全验证方式" onPress={() => pushTitled('SafetyVerifyWay', '安全验证方式')} />
        <VoiceNoticeRow />
      </RuledCard>
      <RuledCard inset={space.md}>
        <LinkRow title="用户服务协议" onPress={() => goToRuleDetail(RulePage.UserAgreement, '')} />
        <LinkRow title="隐私政策" onPress={() => goToRuleDetail(RulePage.PrivacyPolicy, '')} />
        <CacheRow />
        <VersionRow />
      </RuledCard>
      <SignOutButton />
    </Page>
  );
}

const styles = StyleSheet.create({
  content: { paddingBottom: space.xl },
});
