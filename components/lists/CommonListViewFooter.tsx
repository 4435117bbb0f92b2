import { StyleSheet, Text, View } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { CommonClearColor, CommonPlateGrayColor } from '#/core/constants/colors';
import { space } from '#/core/constants/theme';
import { FooterState } from '#/core/hooks/pager';
import { Spinner } from './Spinner';

interface CommonListViewFooterProps {
  /** A `FooterState`; any other number shows an empty row. */
  state: number;
  tip?: string;
  /** Draws the tip between two lines. */
  isCustom?: boolean;
  needTopBorder?: boolean;
  /** Loads the failed page again. */
  onRetry?: () => unknown;
}

export function CommonListViewFooter({
  state,
  tip = ' 没有更多了',
  isCustom = false,
  needTopBorder = true,
  onRetry,
}: CommonListViewFooterProps) {
  if (state === FooterState.Idle) return null;

  const line = isCustom && <View style={styles.line} />;
  return (
    <View style={[CommonStyle.rowCenter, styles.footer, needTopBorder && styles.border]}>
      {state === FooterState.Loading && <Spinner />}
      {state === FooterState.Failed && onRetry && (
        <Touchable label="加载失败，点击重试" onPress={onRetry} style={styles.retry}>
          <Text style={CommonStyle.text12LightStyle}>加载失败，点击重试</Text>
        </Touchable>
      )}
      {state === FooterState.End && (
        <>
          {line}
          <Text style={CommonStyle.text12LightStyle}>{tip}</Text>
          {line}
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  footer: { height: 45 },
  border: { borderTopWidth: 0.5, borderTopColor: CommonClearColor },
  retry: { height: '100%', justifyContent: 'center', paddingHorizontal: space.xl },
  line: { flex: 1, height: 1, marginHorizontal: 10, backgroundColor: CommonPlateGrayColor },
});
