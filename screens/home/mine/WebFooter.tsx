import { StyleSheet, Text, View } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { useDecision } from '#/components/dialogs/useDecision';
import { CommonLightGrayColor, CommonSubTitleGrayColor, CommonWhite } from '#/core/constants/colors';
import { icpNumber, mobileSiteUrl, webSiteUrl } from '#/core/constants/settings';
import { fontSize, space } from '#/core/constants/theme';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { goToLogin } from '#/core/navigation/loginEntry';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import { cookies } from '#/core/platform/cookies';
import { links } from '#/core/platform/links';
import { signOut } from '#/core/session/signOut';

const SITE_HOST = webSiteUrl.replace(/^\w+:\/\//, '');

async function goToDesktopSite() {
  // Without this cookie, the desktop site sends a phone's browser straight back.
  await cookies.set(webSiteUrl, 'check_pc_or_m', 'pc');
  links.leaveFor(webSiteUrl);
}

export function WebFooter({ isLogin }: { isLogin: boolean }) {
  const decide = useDecision();
  const leave = useSubmitLock(async () => {
    if (await decide({ title: '您确定要退出登录吗？' })) await signOut();
  });

  const cells = [
    isLogin ? { label: '退出登录', onPress: leave } : { label: '登录', onPress: goToLogin },
    { label: '电脑版', onPress: goToDesktopSite },
    { label: 'APP下载', onPress: () => links.leaveFor(`${mobileSiteUrl}/#/app_down`) },
    { label: '在线客服', onPress: NavigationHelper.goToRobotChat },
  ];

  return (
    <View>
      <View style={styles.cells}>
        {cells.map(({ label, onPress }) => (
          <Touchable key={label} label={label} onPress={onPress} style={styles.cell}>
            <Text style={styles.label}>{label}</Text>
          </Touchable>
        ))}
      </View>
      <Text style={styles.imprint}>
        {SITE_HOST} {icpNumber}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  cells: { flexDirection: 'row', borderRadius: 14, backgroundColor: CommonWhite },
  cell: { flex: 1, height: 46, alignItems: 'center', justifyContent: 'center' },
  label: { fontSize: fontSize.note, color: CommonSubTitleGrayColor },
  imprint: { marginTop: space.lg, textAlign: 'center', fontSize: 11, color: CommonLightGrayColor },
});
