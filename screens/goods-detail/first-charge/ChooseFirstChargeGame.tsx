import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { StyleSheet, Text, View } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { CommonSeparator } from '#/components/layout/CommonSeparator';
import { Page } from '#/components/layout/Page';
import { LoadState } from '#/components/lists/LoadState';
import { smallRendition } from '#/components/picture/address';
import { Picture } from '#/components/picture/Picture';
import { userContactApi } from '#/core/api/newuser/userContact';
import { placeNamesOf } from '#/core/catalogue/placeNames';
import { CommonLightGrayColor, CommonTitleGrayColor, CommonWhite } from '#/core/constants/colors';
import { fontSize, radius, space } from '#/core/constants/theme';
import { useLoad } from '#/core/hooks/useLoad';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import type { ScreenProps } from '#/core/navigation/routes';
import { call } from '#/core/request/call';
import { type ChargeGame, loadChargeGames } from './chargeGames';
import { openRepeatCharge } from './openRepeatCharge';

export function ChooseFirstChargeGame({ route }: ScreenProps<'ChooseFirstChargeGame'>) {
  const { chargeIds } = route.params;
  const games = useLoad((options) => loadChargeGames(chargeIds, options), { key: chargeIds });

  const choose = useSubmitLock(async (isStillThere, shopNumber: string) => {
    // The contact itself isn't used. The call needs a user, so it sends visitors to the login.
    const contact = await call(userContactApi.get);
    if (contact.ok && isStillThere()) openRepeatCharge(shopNumber);
  });

  if (!games.data?.length) {
    return (
      <Page>
        <LoadState status={games.status} onRetry={games.reload} />
      </Page>
    );
  }
  return (
    <Page scroll>
      {games.data.map((game, index) => (
        <View key={index} style={styles.item}>
          {index > 0 && <CommonSeparator />}
          <GameRow found={game} onPress={() => choose(game.Id)} />
        </View>
      ))}
    </Page>
  );
}

function GameRow({ found: { gameInfo, canCharge }, onPress }: { found: ChargeGame; onPress: () => void }) {
  // Top-ups are valid on all servers, unless their type says otherwise.
  const { game, route } = placeNamesOf(gameInfo, (type) => type?.IsAll !== 0);
  const routeLine = route.join('/');

  return (
    <Touchable
      labelledByContent
      feedback="highlight"
      disabled={!canCharge}
      onPress={onPress}
      style={styles.row}
    >
      <Picture uri={smallRendition(gameInfo.GameInfo?.Icon)} style={styles.icon} />
      <View style={styles.texts}>
        <Text numberOfLines={1} style={styles.name}>
          {game}
        </Text>
        {routeLine !== '' && (
          <Text numberOfLines={1} style={styles.note}>
            {routeLine}
          </Text>
        )}
      </View>
      {canCharge ? (
        <ChevronRight size={18} color={CommonLightGrayColor} />
      ) : (
        <Text style={styles.note}>暂无续充商品</Text>
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  item: { backgroundColor: CommonWhite },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.md, padding: space.lg },
  icon: { width: 48, height: 48, borderRadius: radius.lg },
  texts: { flex: 1, gap: space.xs },
  name: { fontSize: fontSize.label, fontWeight: '600', color: CommonTitleGrayColor },
  note: { fontSize: fontSize.caption, color: CommonLightGrayColor },
});
