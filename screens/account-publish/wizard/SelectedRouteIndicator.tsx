import { StyleSheet, Text, View } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { CommonWhite } from '#/core/constants/colors';
import { fontSize, radius, space } from '#/core/constants/theme';
import { useGoodsPlace } from '#/core/publish/useGoodsPlace';

interface SelectedRouteIndicatorProps {
  /** The id of the last chosen place: game, region or server. */
  lastId: string;
  /** The child type where there is one. */
  goodsTypeId: string;
  showReselect: boolean;
  tapReselect?: () => void;
}

/** Names the game, servers and types being published, on the picture at the head of a step. */
export function SelectedRouteIndicator(props: SelectedRouteIndicatorProps) {
  const { lastId, goodsTypeId, showReselect, tapReselect } = props;
  const { game, servers, types } = useGoodsPlace(lastId, goodsTypeId);
  if (!game) return <View style={styles.line} />;

  return (
    <View style={styles.line}>
      <Text numberOfLines={2} style={styles.names}>
        {[game, ...servers, ...types].join(' > ')}
      </Text>
      {showReselect && (
        <Touchable label="重选" hitSlop={10} onPress={tapReselect} style={styles.reselect}>
          <Text style={styles.names}>重选</Text>
        </Touchable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: space.sm, minHeight: 24 },
  names: { flexShrink: 1, fontSize: fontSize.caption, lineHeight: 17, color: CommonWhite },
  reselect: {
    paddingHorizontal: space.sm,
    paddingVertical: space.xxs,
    borderRadius: radius.pill,
    backgroundColor: 'rgba(255,255,255,0.24)',
  },
});
