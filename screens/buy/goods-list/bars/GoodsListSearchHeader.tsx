import ChevronLeft from 'lucide-react-native/icons/chevron-left';
import GalleryVertical from 'lucide-react-native/icons/gallery-vertical';
import LayoutList from 'lucide-react-native/icons/layout-list';
import Search from 'lucide-react-native/icons/search';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Button } from '#/components/controls/Button';
import { IconButton } from '#/components/controls/IconButton';
import { ClearableField } from '#/components/inputs/ClearableField';
import { Picture } from '#/components/picture/Picture';
import { CommonStyle } from '#/components/styles/CommonStyle';
import type { GameModel } from '#/core/api/game/games';
import { CommonLightGrayColor, CommonWhite } from '#/core/constants/colors';
import { topBarHeight } from '#/core/constants/metrics';
import { goodsGradient, radius, space } from '#/core/constants/theme';
import { useThrottledPress } from '#/core/hooks/useThrottledPress';
import { dismissKeyboard } from '#/core/platform/keyboard';

const SEARCH_WAIT_MS = 1500;

interface GoodsListSearchHeaderProps {
  userInput: string;
  gameInfo: GameModel | undefined;
  /** Whether the user can switch to large pictures. Only account cards have them. */
  hasPictureSwitch: boolean;
  bigIconFlag: boolean;
  goBack: () => void;
  onChangeSearchText: (text: string) => void;
  searchClick: () => unknown;
  switchIconFlag: () => void;
}

export function GoodsListSearchHeader({
  userInput,
  gameInfo,
  hasPictureSwitch,
  bigIconFlag,
  goBack,
  onChangeSearchText,
  searchClick,
  switchIconFlag,
}: GoodsListSearchHeaderProps) {
  const { top } = useSafeAreaInsets();
  const search = useThrottledPress(() => {
    dismissKeyboard();
    return searchClick();
  }, SEARCH_WAIT_MS);

  return (
    <View style={[CommonStyle.viewRow, styles.row, { marginTop: top }]}>
      <IconButton label="返回" icon={ChevronLeft} size={26} box={40} onPress={goBack} />
      <Picture uri={gameInfo?.Icon} fallback={null} style={styles.icon} />
      <View style={[CommonStyle.viewRowflex, styles.box]}>
        <Search size={15} color={CommonLightGrayColor} />
        <ClearableField
          clears="always"
          clearSize={18}
          label="商品关键字"
          value={userInput}
          placeholder={gameInfo?.Name || '请输入商品关键字'}
          maxLength={80}
          returnKeyType="search"
          onChangeText={onChangeSearchText}
          onSubmitEditing={() => search()}
          style={styles.input}
        />
        <Button label="搜索" size="small" gradient={goodsGradient} onPress={search} />
      </View>
      {hasPictureSwitch && (
        <IconButton
          label={bigIconFlag ? '切换为小图' : '切换为大图'}
          icon={bigIconFlag ? GalleryVertical : LayoutList}
          size={21}
          box={40}
          onPress={switchIconFlag}
          style={styles.switch}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { height: topBarHeight, paddingRight: space.md },
  icon: { width: 32, height: 32, marginRight: space.sm, borderRadius: radius.md },
  box: {
    height: 34,
    paddingLeft: 10,
    paddingRight: 3,
    borderRadius: radius.pill,
    backgroundColor: CommonWhite,
  },
  input: { marginLeft: 6 },
  switch: { marginLeft: space.xxs, marginRight: -space.sm },
});
