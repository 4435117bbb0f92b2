import { StyleSheet, Text, View } from 'react-native';
import { smallRendition } from '#/components/picture/address';
import { Picture } from '#/components/picture/Picture';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { radius, space } from '#/core/constants/theme';
import { useGoodsPlace } from '#/core/publish/useGoodsPlace';

/** With a WeChat login, games have separate accounts on Android and iOS. */
const SYSTEMS = ['安卓', '苹果'];

/** The game and the phone system of its route. `undefined` if the route names neither system. */
function titleOf({ game, servers }: ReturnType<typeof useGoodsPlace>) {
  const system = SYSTEMS.find((each) => servers.join('').includes(each));
  return system && `${game} | ${system}微信`;
}

/** Says which account the seller has to log in with. */
export function GameRow({ lastId, goodsTypeId }: { lastId: string; goodsTypeId: string }) {
  const place = useGoodsPlace(lastId, goodsTypeId);
  return (
    <View style={[CommonStyle.viewRow, styles.row]}>
      <Picture uri={smallRendition(place.icon)} style={styles.icon} />
      <Text numberOfLines={1} style={[CommonStyle.text14DefaultStyle, styles.title]}>
        {titleOf(place)}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { gap: space.sm },
  icon: { width: 28, height: 28, borderRadius: radius.sm },
  title: { flexShrink: 1 },
});
