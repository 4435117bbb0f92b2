/*
 * Draws a bar with a back button and a bordered pill that takes the rest of the width. It holds no
 * text and does not navigate by itself: both presses go to the parent. The bar grows by the top
 * safe area, so its background also fills the space behind the status bar.
 */
import ChevronLeft from 'lucide-react-native/icons/chevron-left';
import Search from 'lucide-react-native/icons/search';
import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { IconButton } from '#/components/controls/IconButton';
import { Touchable } from '#/components/controls/Touchable';
import { CommonLightGrayColor, CommonWhite, ThemeColor } from '#/core/constants/colors';
import { fontSize, radius, space } from '#/core/constants/theme';
import { useThrottledPress } from '#/core/hooks/useThrottledPress';

/**
 * The part below the safe area. With an inset of 47 the bar is 97 high, and the padding of 47
 * keeps its content in the lower 50.
 */
const HEIGHT = 50;

interface GameListHeaderProps {
  onBack: () => void;
  onSearch: () => void;
}

/** The header above a game list. It looks like a search box and leads to the real one. */
export function GameListHeader({ onBack, onSearch }: GameListHeaderProps) {
  const { top } = useSafeAreaInsets();
  // Without the throttle, a double tap could go back two screens. The search press gets no such
  // throttle here.
  const back = useThrottledPress(onBack, 1500);

  return (
    <View style={[styles.header, { height: top + HEIGHT, paddingTop: top }]}>
      <IconButton label="返回" icon={ChevronLeft} size={24} onPress={back} />
      <Touchable label="搜索游戏名称" onPress={onSearch} style={styles.pill}>
        <Search size={16} color={ThemeColor} />
        <Text style={styles.hint}>游戏名称</Text>
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingRight: space.lg,
    backgroundColor: CommonWhite,
  },
  pill: {
    flex: 1,
    height: 32,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: space.md,
    borderWidth: 1,
    borderColor: ThemeColor,
    borderRadius: radius.pill,
  },
  hint: { fontSize: fontSize.body, color: CommonLightGrayColor },
});
