import Hourglass from 'lucide-react-native/icons/hourglass';
import { StyleSheet, Text, View } from 'react-native';
import { Button } from '#/components/controls/Button';
import { FocusAwareStatusBar } from '#/components/layout/FocusAwareStatusBar';
import { Page } from '#/components/layout/Page';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { RealNameState } from '#/core/api/newuser/codes';
import { CommonWhite, ThemeColor } from '#/core/constants/colors';
import { radius, shadow, space, themeTint } from '#/core/constants/theme';
import { useThrottledPress } from '#/core/hooks/useThrottledPress';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import type { ScreenProps } from '#/core/navigation/routes';
import { checkRealNameState } from '#/core/queries/gates';
import { ReviewScene } from './ReviewScene';

const THROTTLE_MS = 1000;

/** Shown for goods that wait for their review. Its buttons replace it with the screen that they open. */
export function CheckingView({ route: { key } }: ScreenProps<'CheckingView'>) {
  const publishMore = useThrottledPress(async () => {
    const state = await checkRealNameState();
    if (!state.ok) return;
    if (state.data === RealNameState.Verified)
      NavigationHelper.replaceNextComponent(key, 'Sell', '', { fromType: '1' });
    else if (state.data === RealNameState.Waiting)
      NavigationHelper.replaceNextComponent(key, 'RealNameCompleted', '');
    else NavigationHelper.replaceNextComponent(key, 'RealNameChooseWay', '');
  }, THROTTLE_MS);

  const showPublished = useThrottledPress(
    () => NavigationHelper.replaceNextComponent(key, 'GoodsPublishListController', '', { fromType: '1' }),
    THROTTLE_MS,
  );

  return (
    <Page>
      <FocusAwareStatusBar backgroundColor="transparent" barStyle="dark-content" />
      <View style={StyleSheet.absoluteFill}>
        <ReviewScene />
      </View>
      <View style={styles.content}>
        <View style={styles.card}>
          <View style={[CommonStyle.rowCenter, styles.sign]}>
            <Hourglass size={26} color={ThemeColor} />
          </View>
          <Text role="heading" style={CommonStyle.text18BStyle}>
            {' 商品正在审核中'}
          </Text>
          <Text style={[CommonStyle.text13LightGraryStyle, styles.line]}>
            可在我发布的商品列表中查看商品的审核状态
          </Text>
        </View>
        <Button label="继续发布" onPress={publishMore} />
        <Button label="我发布的商品" variant="text" onPress={showPublished} />
      </View>
    </Page>
  );
}

const styles = StyleSheet.create({
  // Leaves room for the picture above the card, on every width.
  content: {
    flex: 1,
    justifyContent: 'center',
    gap: space.md,
    paddingTop: '40%',
    paddingHorizontal: space.xl,
  },
  card: {
    alignItems: 'center',
    gap: space.md,
    marginBottom: space.xl,
    paddingVertical: space.xxl,
    paddingHorizontal: space.lg,
    borderRadius: radius.xl,
    backgroundColor: CommonWhite,
    boxShadow: shadow.floating,
  },
  sign: { width: 56, height: 56, borderRadius: radius.pill, backgroundColor: themeTint },
  line: { lineHeight: 19, textAlign: 'center' },
});
