import { FlatList, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Touchable } from '#/components/controls/Touchable';
import { Page } from '#/components/layout/Page';
import { CommonEmptyView } from '#/components/lists/CommonEmptyView';
import { LoadState } from '#/components/lists/LoadState';
import { Picture } from '#/components/picture/Picture';
import { type RecycleGame, recyclingApi } from '#/core/api/da/recycling';
import { CommonTitleGrayColor, CommonWhite } from '#/core/constants/colors';
import { topBarHeight } from '#/core/constants/metrics';
import { fontSize, space } from '#/core/constants/theme';
import { useLoad } from '#/core/hooks/useLoad';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { pushTitled } from '#/core/navigation/navigate';
import { call } from '#/core/request/call';
import { RecycleScene } from './RecycleScene';

const COLUMNS = 4;

/** The games whose accounts some merchants buy back. */
export function ChooseRecycleGame() {
  const { top, bottom } = useSafeAreaInsets();
  const games = useLoad((options) => call(recyclingApi.games, undefined, options));
  const open = useSubmitLock((_, gameInfo: RecycleGame) =>
    pushTitled('ChooseRecycleMerchant', '账号回收商家', { gameInfo }),
  );

  return (
    <Page background={CommonWhite}>
      <View style={styles.scene}>
        <RecycleScene />
      </View>
      <View style={[styles.list, { marginTop: top + topBarHeight + UNDER_HEADER }]}>
        {games.status === 'ready' ? (
          <FlatList
            data={games.data}
            numColumns={COLUMNS}
            keyExtractor={({ Id }) => Id}
            renderItem={({ item }) => <RecycleGameCell item={item} onTapItem={open} />}
            ListEmptyComponent={CommonEmptyView}
            contentContainerStyle={{ paddingBottom: bottom }}
          />
        ) : (
          <LoadState status={games.status} onRetry={games.reload} />
        )}
      </View>
    </Page>
  );
}

interface RecycleGameCellProps {
  item: RecycleGame;
  onTapItem: (item: RecycleGame) => void;
}

const RecycleGameCell = ({ item, onTapItem }: RecycleGameCellProps) => (
  <Touchable label={item.Name} onPress={() => onTapItem(item)} style={styles.cell}>
    <Picture uri={item.ImgUrl} style={styles.icon} />
    <Text numberOfLines={2} style={styles.name}>
      {item.Name}
    </Text>
  </Touchable>
);

const UNDER_HEADER = 18;

const styles = StyleSheet.create({
  scene: { position: 'absolute', top: 0, left: 0, right: 0 },
  list: { flex: 1 },
  cell: {
    width: `${100 / COLUMNS}%`,
    alignItems: 'center',
    gap: space.sm,
    paddingHorizontal: space.xs,
    paddingBottom: space.lg,
  },
  icon: { width: 64, height: 64, borderRadius: 14 },
  name: { fontSize: fontSize.caption, lineHeight: 17, textAlign: 'center', color: CommonTitleGrayColor },
});
