import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FocusAwareStatusBar } from '#/components/layout/FocusAwareStatusBar';
import { CommonBackGroundColor, CommonClearColor, CommonWhite } from '#/core/constants/colors';
import { radius, space } from '#/core/constants/theme';
import { onHomeScroll } from '#/core/reports/retentionChecker';
import { useRemoteNotifications } from '#/screens/home/notifications/useRemoteNotifications';
import { RecommendContainerView } from '#/screens/home/recommended/RecommendContainerView';
import { StartUpPrompts } from '#/screens/home/start-up/StartUpPrompts';
import { ActivityRows } from './ActivityRows';
import { Banners } from './Banners';
import { BOTTOM_LOGIN_ROOM, BottomLogin } from './BottomLogin';
import { GameCategory } from './games/GameCategory';
import { HomeNav } from './HomeNav';
import { Notice } from './Notice';
import { SectionHeader } from './SectionHeader';
import { useGrayMode } from './useGrayMode';
import { useSections } from './useSections';
import { useVisitor } from './useVisitor';

export function Home() {
  useGrayMode();
  useRemoteNotifications();
  const { topPicture, topBarPicture, menus, banners, notices, activities } = useSections();
  const { isVisitor, redPackets } = useVisitor();
  const [headerHeight, setHeaderHeight] = useState(0);

  const sections = (
    <>
      <SectionHeader picture={topPicture} menus={menus} redPackets={redPackets} onHeight={setHeaderHeight} />
      <View style={[styles.panel, { marginTop: redPackets.length > 0 ? -52 : -20 }]}>
        <LinearGradient
          colors={[CommonWhite, CommonWhite, CommonClearColor]}
          locations={[0, 0.4, 1]}
          style={styles.fade}
        />
        <GameCategory />
        <View style={styles.news}>
          <Banners banners={banners} />
          <Notice notices={notices} />
        </View>
      </View>
      <ActivityRows rows={activities} />
    </>
  );

  return (
    <View style={styles.page}>
      <FocusAwareStatusBar barStyle="dark-content" />
      <HomeNav topPicture={topPicture} topBarPicture={topBarPicture} headerHeight={headerHeight} />
      <RecommendContainerView
        header={sections}
        scrollEventThrottle={200}
        onScroll={({ nativeEvent }) => onHomeScroll(nativeEvent.contentOffset.y)}
        contentContainerStyle={{ paddingBottom: isVisitor ? BOTTOM_LOGIN_ROOM : 0 }}
      />
      {isVisitor && <BottomLogin />}
      <StartUpPrompts />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: CommonBackGroundColor },
  panel: { paddingHorizontal: space.lg, borderRadius: 18, backgroundColor: CommonBackGroundColor },
  fade: { position: 'absolute', inset: 0, borderRadius: 18 },
  news: { marginTop: 15, borderRadius: radius.lg, backgroundColor: CommonWhite, overflow: 'hidden' },
});
