import { StyleSheet, Text, View } from 'react-native';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { radius, space, themeTint } from '#/core/constants/theme';

const CONDITIONS = [
  '手机上已安装支付宝APP软件（如未安装请到各大应用商店下载安装）；',
  '支付宝登录账号必须通过实名认证或已绑定过银行卡；',
  '支付宝登录账号的实名、身份证号码必须与Velmora所填写的姓名、身份证号完全一致；',
];

export const FaceCheckConditions = () => (
  <View style={styles.box}>
    <Text style={[CommonStyle.text12BoldThemeStyle, styles.line]}>
      进行支付宝人脸认证时必须具备以下条件：
    </Text>
    {CONDITIONS.map((condition, index) => (
      <View key={condition} style={CommonStyle.viewRowStart}>
        <Text style={[CommonStyle.text12SubTitleStyle, styles.line, styles.number]}>{`${index + 1}.`}</Text>
        <Text style={[CommonStyle.text12SubTitleStyle, styles.line, styles.condition]}>{condition}</Text>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  box: {
    gap: space.xs,
    marginTop: space.lg,
    marginHorizontal: space.md,
    padding: space.md,
    borderRadius: radius.md,
    backgroundColor: themeTint,
  },
  line: { lineHeight: 19 },
  number: { width: 16 },
  condition: { flex: 1 },
});
