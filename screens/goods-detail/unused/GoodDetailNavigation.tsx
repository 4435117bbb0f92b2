import { LinearGradient } from 'expo-linear-gradient';
import ChevronLeft from 'lucide-react-native/icons/chevron-left';
import { StyleSheet, Text } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { IconButton } from '#/components/controls/IconButton';
import { CommonMoreRightButton } from '#/components/header/CommonMoreRightButton';
import { CommonClearColor, CommonWhite } from '#/core/constants/colors';
import { topBarHeight } from '#/core/constants/metrics';
import { goodsGradient, space } from '#/core/constants/theme';
import { useBackFromGoods } from '#/screens/goods-detail/parts/useBackFromGoods';

interface GoodDetailNavigationProps {
  /** With both flags, the bar shows only its buttons, on top of the pictures. */
  hiddenTitle?: boolean;
  havePictures?: boolean;
  showTopMenu?: () => void;
}

export function GoodDetailNavigation({ hiddenTitle, havePictures, showTopMenu }: GoodDetailNavigationProps) {
  const { top } = useSafeAreaInsets();
  const back = useBackFromGoods({ offersService: true });
  const isClear = hiddenTitle && havePictures;

  return (
    <LinearGradient
      colors={isClear ? [CommonClearColor, CommonClearColor] : goodsGradient}
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 0 }}
      style={[styles.bar, { height: top + topBarHeight, paddingTop: top }]}
    >
      <IconButton label="返回" icon={ChevronLeft} size={26} color={CommonWhite} onPress={back} />
      {!isClear && (
        <Text role="heading" style={styles.title}>
          商品详情
        </Text>
      )}
      <CommonMoreRightButton tintColor={CommonWhite} showMenus={() => showTopMenu?.()} />
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: space.xs,
  },
  title: { fontSize: 17, fontWeight: '600', color: CommonWhite },
});
