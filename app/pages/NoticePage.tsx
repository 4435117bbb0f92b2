import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import Svg, { Circle, Ellipse, Path, Rect } from 'react-native-svg';
import { CommonLightGrayColor, CommonTitleGrayColor, CommonWhite, ThemeColor } from '#/core/constants/colors';

/** Replaces a screen that has crashed or could not be downloaded. `children` are the buttons that lead on. */
export function NoticePage({ children }: { children: ReactNode }) {
  return (
    <View style={styles.page}>
      <Barrier />
      <Text style={styles.title}>页面出错了</Text>
      <Text style={styles.hint}>请重试，或稍后再来</Text>
      <View style={styles.actions}>{children}</View>
    </View>
  );
}

function Barrier() {
  return (
    <Svg width={180} height={140} viewBox="0 0 180 140" aria-hidden>
      <Circle cx={90} cy={68} r={62} fill="#FFF4E9" />
      <Ellipse cx={90} cy={124} rx={66} ry={7} fill="#FBE4CE" />
      <Rect x={52} y={46} width={9} height={78} rx={4} fill="#C9CEDA" />
      <Rect x={119} y={46} width={9} height={78} rx={4} fill="#C9CEDA" />
      <Circle cx={56.5} cy={41} r={8} fill="#FFC53D" />
      <Circle cx={123.5} cy={41} r={8} fill="#FFC53D" />
      <Rect x={34} y={58} width={112} height={30} rx={7} fill={ThemeColor} />
      <Path d="M58 58h14L56 88H42zM88 58h14L86 88H72zM118 58h14l-16 30h-14z" fill={CommonWhite} />
      <Rect x={46} y={98} width={88} height={8} rx={4} fill="#FFB877" />
    </Svg>
  );
}

const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 32,
    paddingBottom: 96,
    backgroundColor: CommonWhite,
  },
  title: { marginTop: 20, fontSize: 17, fontWeight: 'bold', color: CommonTitleGrayColor },
  hint: { marginTop: 8, fontSize: 13, color: CommonLightGrayColor, textAlign: 'center' },
  actions: { width: 180, marginTop: 28, gap: 12 },
});
