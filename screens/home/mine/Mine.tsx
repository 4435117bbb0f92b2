import { LinearGradient } from 'expo-linear-gradient';
import { ScrollView, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { FocusAwareStatusBar } from '#/components/layout/FocusAwareStatusBar';
import { CommonBackGroundColor } from '#/core/constants/colors';
import { space } from '#/core/constants/theme';
import { goToLogin } from '#/core/navigation/loginEntry';
import { useWasShown } from '#/core/navigation/useWasShown';
import { device } from '#/core/platform/device';
import { CheckInPill } from './check-in/CheckInPill';
import { CheckInResult } from './check-in/CheckInResult';
import { Identity } from './Identity';
import { MenuSections, useMenuGroups } from './MenuSections';
import { OnlineState } from './online-state/OnlineState';
import { openShortcut, type ShortcutName } from './shortcuts';
import { BuyerSection, SellerSection } from './TradeSections';
import { useMine } from './useMine';
import { WalletCard } from './WalletCard';
import { WebFooter } from './WebFooter';

export function Mine() {
  const { isLogin, user, funds, orderCounts, sellerSoldNum, online, checkIn } = useMine();
  const { top } = useSafeAreaInsets();
  const open = (name: ShortcutName) => openShortcut(name, isLogin);
  const menuGroups = useMenuGroups();
  const wasShown = useWasShown();
  if (!wasShown) return null;

  return (
    <>
      <FocusAwareStatusBar barStyle="dark-content" />
      <ScrollView
        showsVerticalScrollIndicator={false}
        style={styles.page}
        contentContainerStyle={[styles.content, { paddingTop: top }]}
      >
        <LinearGradient
          colors={['#FFCC9C', '#FFE6CF', CommonBackGroundColor]}
          style={[styles.glow, { height: top + 280 }]}
        />
        <Identity isLogin={isLogin} user={user} onOpen={open}>
          <CheckInPill isSigned={checkIn.isSigned} onPress={isLogin ? checkIn.sign : goToLogin} />
        </Identity>
        <WalletCard isLogin={isLogin} funds={funds} onOpen={open} />
        <BuyerSection counts={orderCounts?.Buyer} onOpen={open} />
        <SellerSection counts={orderCounts?.Seller} sellerSoldNum={sellerSoldNum} onOpen={open}>
          <OnlineState isLogin={isLogin} online={online} />
        </SellerSection>
        <MenuSections groups={menuGroups} />
        {device.os === 'web' && <WebFooter isLogin={isLogin} />}
      </ScrollView>
      <CheckInResult checkIn={checkIn.done} rewards={checkIn.rewards} onClose={checkIn.close} />
    </>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: CommonBackGroundColor },
  content: { gap: 10, paddingHorizontal: space.md, paddingBottom: space.xl },
  glow: { position: 'absolute', top: 0, left: 0, right: 0 },
});
