import { StyleSheet, Text, View } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { useHeaderMenu } from '#/components/header/useHeaderMenu';
import { FocusAwareStatusBar } from '#/components/layout/FocusAwareStatusBar';
import { LinkRow } from '#/components/layout/LinkRow';
import { Page } from '#/components/layout/Page';
import { RuledCard } from '#/components/layout/RuledCard';
import { LoadState } from '#/components/lists/LoadState';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { HELP_CATEGORY, serviceArticlesApi } from '#/core/api/cms/articles';
import { CommonTransparent } from '#/core/constants/colors';
import { space } from '#/core/constants/theme';
import { useLoad } from '#/core/hooks/useLoad';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import { AppealTiles } from './AppealTiles';
import { CommonImgTitle } from './CommonImgTitle';
import { ContactBar } from './ContactBar';

const getListByCategoryNum = (options: CallOptions) =>
  call(serviceArticlesApi.newest, { categoryNum: HELP_CATEGORY, count: 10 }, options);

export function CallCenter() {
  useHeaderMenu();
  const { data, status, reload } = useLoad(getListByCategoryNum);
  const questions = data ?? [];

  return (
    <Page scroll footer={<ContactBar />}>
      <FocusAwareStatusBar backgroundColor={CommonTransparent} barStyle="dark-content" />
      <View style={styles.head}>
        <CommonImgTitle title="异常申诉" />
      </View>
      <AppealTiles />

      <View style={[CommonStyle.viewRowBetween, styles.head]}>
        <CommonImgTitle title="常见问题" />
        <Touchable
          label="更多常见问题"
          hitSlop={space.md}
          onPress={() => NavigationHelper.pushNextComponent('HelperCenter', '帮助中心')}
        >
          <Text style={CommonStyle.text12LightStyle}>更多 &gt;</Text>
        </Touchable>
      </View>
      {status !== 'ready' && <LoadState status={status} onRetry={reload} />}
      {questions.length > 0 && (
        <RuledCard>
          {questions.map(({ Id, Title }) => (
            <LinkRow
              key={Id}
              title={Title}
              titleLines={1}
              onPress={() => NavigationHelper.pushDetailWeb('帮助详情', Id)}
            />
          ))}
        </RuledCard>
      )}
    </Page>
  );
}

const styles = StyleSheet.create({
  head: { marginTop: space.lg, marginHorizontal: space.md },
});
