import { StyleSheet, Text, View } from 'react-native';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { CommonBackGroundColor, CommonWhite, ThemeColor } from '#/core/constants/colors';
import { radius } from '#/core/constants/theme';

interface RobotChatQueueViewProps {
  visiable: boolean;
  /** How many are waiting. */
  num: number;
  backgroundColor?: string;
}

/** Covers the chat below its top bar while the user waits for an agent. */
export function RobotChatQueueView({
  visiable,
  num,
  backgroundColor = CommonBackGroundColor,
}: RobotChatQueueViewProps) {
  if (!visiable) return null;
  return (
    <View role="status" style={styles.sheet}>
      <Text style={[CommonStyle.text14DefaultStyle, styles.apology]}>
        对不起，当前客服全部繁忙，请耐心等侯，当有空闲客服时将第一时间接待您，谢谢！
      </Text>
      <View style={[styles.box, { backgroundColor }]}>
        <Text style={CommonStyle.text13ThemeStyle}>当前排队人数</Text>
        <Text style={styles.number}>{num}</Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: {
    position: 'absolute',
    top: 60,
    right: 0,
    bottom: 0,
    left: 0,
    alignItems: 'center',
    backgroundColor: CommonWhite,
  },
  apology: { marginTop: 80, marginHorizontal: 50, lineHeight: 22 },
  box: {
    alignItems: 'center',
    width: 200,
    height: 160,
    marginTop: 50,
    paddingTop: 40,
    borderRadius: radius.sm,
  },
  number: { marginTop: 20, fontSize: 30, fontWeight: 'bold', color: ThemeColor },
});
