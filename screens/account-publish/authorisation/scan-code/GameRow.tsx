import { StyleSheet, Text, View } from 'react-native';
import { smallRendition } from '#/components/picture/address';
import { Picture } from '#/components/picture/Picture';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { type GameInfoListEntry, gameInfoApi } from '#/core/api/game/gameInfo';
import { radius, space } from '#/core/constants/theme';
import { useLoad } from '#/core/hooks/useLoad';
import { call } from '#/core/request/call';

/** The phones whose WeChat logins a game keeps apart. */
const SYSTEMS = ['安卓', '苹果'];

/** Names the game with the system that the route is for; nothing when it is for neither. */
function titleOf({ GameInfo: game, GameOther = [] }: GameInfoListEntry) {
  const route = GameOther.map(({ Name }) => Name).join('');
  const system = SYSTEMS.find((each) => route.includes(each));
  return system && `${game?.Name ?? ''} | ${system}微信`;
}

/** Says which account the seller has to log in with. */
export function GameRow({ lastId, goodsTypeId }: { lastId: string; goodsTypeId: string }) {
  const { data } = useLoad(() =>
    call(gameInfoApi.rows, { GetInfoSearches: [{ LastId: lastId, goodsTypeId }] }),
  );
  const entry = data?.[0]?.GameInfo ?? {};
  return (
    <View style={[CommonStyle.viewRow, styles.row]}>
      <Picture uri={smallRendition(entry.GameInfo?.Icon)} style={styles.icon} />
      <Text numberOfLines={1} style={[CommonStyle.text14DefaultStyle, styles.title]}>
        {titleOf(entry)}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { gap: space.sm },
  icon: { width: 28, height: 28, borderRadius: radius.sm },
  title: { flexShrink: 1 },
});
