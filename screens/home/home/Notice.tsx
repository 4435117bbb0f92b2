import ChevronRight from 'lucide-react-native/icons/chevron-right';
import Volume2 from 'lucide-react-native/icons/volume-2';
import { StyleSheet, Text, View } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import type { Article } from '#/core/api/cms/articles';
import { Common333333, CommonLightGrayColor, ThemeColor } from '#/core/constants/colors';
import { fontSize, space } from '#/core/constants/theme';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import { onHomeModuleClick } from '#/core/reports/retentionChecker';
import { Carousel } from './carousel/Carousel';

const HEIGHT = 40;

function openNotice({ Id }: Article) {
  const opening = NavigationHelper.pushDetailWeb('公告详情', Id);
  onHomeModuleClick();
  return opening;
}

function openList() {
  NavigationHelper.pushNextComponent('NoticeList', '公告');
  onHomeModuleClick();
}

export function Notice({ notices }: { notices: Article[] }) {
  if (notices.length === 0) return null;

  return (
    <View style={styles.strip}>
      <Volume2 size={16} color={ThemeColor} fill={ThemeColor} />
      <Carousel
        vertical
        items={notices}
        size={HEIGHT}
        style={styles.lines}
        renderItem={(notice, _index, isShown) => (
          <Touchable
            labelledByContent
            tabIndex={isShown ? 0 : -1}
            onPress={() => openNotice(notice)}
            style={styles.line}
          >
            <Text numberOfLines={1} style={styles.title}>
              【公告】{notice.Title}
            </Text>
          </Touchable>
        )}
      />
      <Touchable label="更多公告" onPress={openList} style={styles.more}>
        <Text style={styles.moreText}>更多</Text>
        <ChevronRight size={13} color={CommonLightGrayColor} />
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { flexDirection: 'row', alignItems: 'center', paddingLeft: space.md },
  lines: { flex: 1, height: HEIGHT, marginLeft: space.xxs },
  line: { flex: 1, justifyContent: 'center' },
  title: { fontSize: fontSize.caption, color: Common333333 },
  more: { height: HEIGHT, flexDirection: 'row', alignItems: 'center', paddingHorizontal: space.sm },
  moreText: { fontSize: fontSize.caption, color: CommonLightGrayColor },
});
