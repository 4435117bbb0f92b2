import Search from 'lucide-react-native/icons/search';
import Star from 'lucide-react-native/icons/star';
import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Touchable } from '#/components/controls/Touchable';
import { Picture } from '#/components/picture/Picture';
import { CommonLightGrayColor, CommonTitleGrayColor, CommonWhite, ThemeColor } from '#/core/constants/colors';
import { fontSize, radius, space } from '#/core/constants/theme';
import { type IsStillThere, useSubmitLock } from '#/core/hooks/useSubmitLock';
import { passStoredSessionGate } from '#/core/navigation/gates';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import { onHomeModuleClick } from '#/core/reports/retentionChecker';

/** Below the safe area. */
export const NAV_HEIGHT = 86;
/** Shown until the top picture has loaded. */
export const HEADER_COLOR = '#FFD9B3';

const SEARCH_HINT = '请输入游戏名称或商品编号';

async function openFavourites(isStillThere: IsStillThere) {
  if (!(await passStoredSessionGate(isStillThere))) return;
  NavigationHelper.pushNextComponent('MyCollection', '');
  onHomeModuleClick();
}

function openSearch() {
  NavigationHelper.pushNextComponent('BuyGameSearch', '');
  onHomeModuleClick();
}

interface HomeNavProps {
  topPicture?: string;
  topBarPicture?: string;
  /** The height of Home's top picture. It is drawn here too, and both copies must line up. */
  headerHeight: number;
}

export function HomeNav({ topPicture, topBarPicture, headerHeight }: HomeNavProps) {
  const { top } = useSafeAreaInsets();
  const favourites = useSubmitLock(openFavourites);

  return (
    <View style={[styles.nav, { height: top + NAV_HEIGHT, paddingTop: top }]}>
      <Picture uri={topPicture} fallback={null} style={[styles.backdrop, { height: headerHeight }]} />
      <View style={styles.strip}>
        <Picture uri={topBarPicture} fallback={null} position="left" style={StyleSheet.absoluteFill} />
        <Touchable label="收藏" onPress={favourites} style={styles.favourites}>
          <Star size={20} color={CommonTitleGrayColor} strokeWidth={1.8} />
          <Text style={styles.favouritesText}>收藏</Text>
        </Touchable>
      </View>
      <Touchable label={SEARCH_HINT} feedback="none" onPress={openSearch} style={styles.search}>
        <Search size={16} color={ThemeColor} strokeWidth={2.4} />
        <Text numberOfLines={1} style={styles.hint}>
          {SEARCH_HINT}
        </Text>
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  nav: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    zIndex: 1,
    backgroundColor: HEADER_COLOR,
    overflow: 'hidden',
  },
  backdrop: { position: 'absolute', top: 0, left: 0, right: 0 },
  strip: { height: 48, alignItems: 'flex-end' },
  favourites: { flex: 1, width: 56, alignItems: 'center', justifyContent: 'center' },
  favouritesText: { fontSize: fontSize.tiny, lineHeight: 14, color: CommonTitleGrayColor },
  search: {
    height: 32,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    marginHorizontal: space.lg,
    paddingHorizontal: space.md,
    borderWidth: 1,
    borderColor: ThemeColor,
    borderRadius: radius.pill,
    backgroundColor: CommonWhite,
  },
  hint: { flex: 1, fontSize: fontSize.note, color: CommonLightGrayColor },
});
