import Clock from 'lucide-react-native/icons/clock';
import { StyleSheet, Text, View } from 'react-native';
import { useHeaderMenu } from '#/components/header/useHeaderMenu';
import { CommonSeparatorDashed } from '#/components/layout/CommonSeparator';
import { WebPage } from '#/components/layout/WebPage';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { CommonLightGrayColor, CommonWhite } from '#/core/constants/colors';
import { SHARE_URL } from '#/core/constants/settings';
import { space } from '#/core/constants/theme';
import { endFlowAt } from '#/core/navigation/navigate';
import type { ScreenProps } from '#/core/navigation/routes';
import { useCoveredFoot } from '#/core/platform/bottomInset';
import { articlePage, TIDY_UP_LATER } from './articlePage';

const BUY_PAGE = `${SHARE_URL}buy_index`;

/** Every notice and help article of the app. */
export function NoticeDetail({ navigation, route }: ScreenProps<'NoticeDetail'>) {
  useHeaderMenu();
  const paddingBottom = useCoveredFoot();
  const { content: article } = route.params ?? {};

  function shouldLoad(url: string) {
    if (url !== BUY_PAGE) return true;
    // Only if in front, since this closes all screens, also those above.
    if (navigation.isFocused()) endFlowAt('Buy');
    return false;
  }

  return (
    <View style={[styles.screen, { paddingBottom }]}>
      {article && (
        <>
          <Text role="heading" style={[CommonStyle.text18BStyle, styles.title]}>
            {article.Title}
          </Text>
          <View style={[CommonStyle.viewRow, styles.time]}>
            <Clock size={15} color={CommonLightGrayColor} />
            <Text style={CommonStyle.text14LightStyle}>{article.UpdateTime}</Text>
          </View>
          <CommonSeparatorDashed rightMargin={space.md} />
        </>
      )}
      <WebPage
        label={article?.Title || '正文'}
        source={{ html: articlePage(article?.Content) }}
        scriptAfterLoad={TIDY_UP_LATER}
        shouldLoad={shouldLoad}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, paddingHorizontal: space.lg, backgroundColor: CommonWhite },
  title: { marginTop: space.lg, lineHeight: 26 },
  time: { gap: space.xs, marginVertical: space.md },
});
