import { StyleSheet, Text, View } from 'react-native';
import { NullData } from '#/components/art/NullData';
import { Button } from '#/components/controls/Button';
import { CommonLightGrayColor, CommonTitleGrayColor, CommonWhite } from '#/core/constants/colors';
import { fontSize, goodsGradient, space } from '#/core/constants/theme';
import { endFlowAt } from '#/core/navigation/navigate';
import { useScreenBackKey } from '#/core/navigation/useScreenBackKey';

const HINTS = [
  '1、请检查您访问的网址是否正确。',
  '2、您访问的页面已删除或已失效。',
  '3、如有任何意见或建议，请及时反馈给我们。',
  '4、如需帮助请在线咨询客服。',
];

/** Takes the place of goods that failed review. Its button is the only way out. */
export function GoodsError() {
  useScreenBackKey(() => true);

  return (
    <View style={styles.page}>
      <NullData />
      <Text role="heading" style={styles.title}>
        很抱歉，您要访问的页面不存在
      </Text>
      <View>
        {HINTS.map((hint) => (
          <Text key={hint} style={styles.hint}>
            {hint}
          </Text>
        ))}
      </View>
      <Button
        label="返回首页"
        gradient={goodsGradient}
        onPress={() => endFlowAt('Home')}
        style={styles.button}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.lg,
    padding: space.xl,
    backgroundColor: CommonWhite,
  },
  title: { fontSize: fontSize.title, fontWeight: '600', color: CommonTitleGrayColor },
  hint: { fontSize: fontSize.note, lineHeight: 24, color: CommonLightGrayColor },
  button: { width: 180, marginTop: space.lg, marginBottom: space.xxl },
});
