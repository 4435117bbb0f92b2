import { StyleSheet, Text } from 'react-native';
import { CommonAlert } from '#/components/dialogs/CommonAlert';
import { LinkRow } from '#/components/layout/LinkRow';
import { Page } from '#/components/layout/Page';
import { RuledCard } from '#/components/layout/RuledCard';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { ThemeColor } from '#/core/constants/colors';
import { space } from '#/core/constants/theme';
import { PLATFORMS } from './platforms';
import { useThirdBindings } from './useThirdBindings';

const statusWord = (isBound?: boolean) => (isBound === undefined ? '' : isBound ? '已绑定' : '未绑定');

export function ThirdBindSet() {
  const { isBound, press, question } = useThirdBindings();

  return (
    <Page scroll>
      <RuledCard inset={space.md}>
        {PLATFORMS.map((platform, index) => (
          <LinkRow
            key={platform.title}
            title={platform.title}
            value={statusWord(isBound(platform))}
            leading={<platform.Mark size={30} />}
            onPress={platform.binding && ((isStillThere) => press(index, isStillThere))}
            style={styles.row}
          />
        ))}
      </RuledCard>
      <CommonAlert
        visible={question.visible}
        title={question.title}
        custom={
          <Text style={[CommonStyle.text13SubTitleStyle, styles.note]}>
            解除绑定后，请通过用户名<Text style={styles.name}>{question.userName}</Text>登录。
          </Text>
        }
        cancel="取消"
        cancelClick={question.cancel}
        sureClick={question.confirm}
      />
    </Page>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 56 },
  note: { marginTop: space.lg, marginHorizontal: space.lg, lineHeight: 20, textAlign: 'center' },
  name: { color: ThemeColor },
});
