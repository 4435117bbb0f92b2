/*
 * Tells an unverified user that real-name verification is required and offers the ways to do it as
 * tappable cards, of which Alipay face recognition is the one present. The component keeps no
 * state and loads nothing. Tapping the card pushes RealNameFirstPage with the parameter type set
 * to ZhiMa, and the identity form takes over from there.
 */
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import ScanFace from 'lucide-react-native/icons/scan-face';
import { StyleSheet, Text, View } from 'react-native';
import { GradientIcon } from '#/components/art/GradientIcon';
import { Touchable } from '#/components/controls/Touchable';
import { Page } from '#/components/layout/Page';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { CommonCCCCCC, CommonWhite, ThemeColor } from '#/core/constants/colors';
import { fontSize, radius, space } from '#/core/constants/theme';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';

/**
 * With as const this is a read-only pair of literal strings, not a string[] of unknown length.
 */
const ALIPAY_BLUE = ['#3D8BFF', '#1677FF'] as const;

/** Where every gate sends a user who has not proved who they are. */
export const RealNameChooseWay = () => (
  <Page scroll>
    <Text style={styles.notice}>
      您的账户还没有实名认证，请完成实名认证后继续操作，禁止未成年人使用本平台服务！
    </Text>
    <Touchable
      labelledByContent
      onPress={() => NavigationHelper.pushNextComponent('RealNameFirstPage', '', { type: 'ZhiMa' })}
      style={[CommonStyle.viewRow, styles.card]}
    >
      <GradientIcon icon={ScanFace} colors={ALIPAY_BLUE} style={styles.icon} />
      <View style={styles.texts}>
        <Text style={CommonStyle.text15DefaultBoldStyle}>支付宝人脸认证</Text>
        <Text style={CommonStyle.text12LightStyle}>通过手机支付宝人脸认证，简单快捷。</Text>
      </View>
      <ChevronRight size={16} color={CommonCCCCCC} />
    </Touchable>
  </Page>
);

/**
 * The flex of texts takes the width left beside the 44-wide icon and the 16-wide chevron, so a
 * long description wraps and doesn't push the chevron off the card.
 */
const styles = StyleSheet.create({
  notice: {
    margin: space.lg,
    marginBottom: space.xs,
    fontSize: fontSize.note,
    lineHeight: 20,
    color: ThemeColor,
  },
  card: {
    gap: space.md,
    marginHorizontal: space.md,
    marginTop: space.md,
    padding: space.lg,
    borderRadius: radius.lg,
    backgroundColor: CommonWhite,
  },
  icon: { width: 44, height: 44, borderRadius: radius.lg },
  texts: { flex: 1, gap: space.xs },
});
