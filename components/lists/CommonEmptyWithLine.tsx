import { StyleSheet, Text, View } from 'react-native';
import { NullData } from '#/components/art/NullData';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { CommonPlateGrayColor } from '#/core/constants/colors';
import { space } from '#/core/constants/theme';
import { usePxToDp } from '#/core/hooks/usePxToDp';
import { DelayedReveal } from './DelayedReveal';

interface CommonEmptyWithLineProps {
  topMargin?: number;
  hideImg?: boolean;
  backgroundColor?: string;
}

/** The empty result of a search or an option grid. */
export function CommonEmptyWithLine({ topMargin, hideImg, backgroundColor }: CommonEmptyWithLineProps) {
  const pxToDp = usePxToDp();
  return (
    <DelayedReveal>
      <View style={[CommonStyle.viewColumn, { marginTop: topMargin, backgroundColor }]}>
        {!hideImg && (
          <View style={{ marginTop: pxToDp(106), marginBottom: space.sm }}>
            <NullData />
          </View>
        )}
        <View style={[CommonStyle.rowCenter, styles.row]}>
          <View style={styles.line} />
          <Text style={CommonStyle.text12LightStyle}>什么也没找到呢</Text>
          <View style={styles.line} />
        </View>
      </View>
    </DelayedReveal>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 15 },
  line: { width: 60, height: 1, marginHorizontal: 6, backgroundColor: CommonPlateGrayColor },
});
