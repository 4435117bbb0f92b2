import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { Picture } from '#/components/picture/Picture';
import type { AdvertRow } from '#/core/api/da/adverts';
import { radius, space } from '#/core/constants/theme';
import { usePxToDp } from '#/core/hooks/usePxToDp';
import { rowsOf } from '#/screens/home/parts/useCached';
import { advertPicture, openAdvert } from './links';

const TILES_IN_LINE = 2;

export function ActivityRows({ rows }: { rows: AdvertRow[] }) {
  const pxToDp = usePxToDp();
  const width = (useWindowDimensions().width - 40) / TILES_IN_LINE;
  const lines = rows
    .map(({ AdInfosModels }) => rowsOf<AdvertRow>(AdInfosModels)?.slice(0, TILES_IN_LINE) ?? [])
    .filter((tiles) => tiles.length > 0);

  return [...lines.entries()].map(([line, tiles]) => (
    <View key={line} style={styles.line}>
      {[...tiles.entries()].map(([place, tile]) => (
        <Touchable
          key={place}
          label={`活动${line * TILES_IN_LINE + place + 1}`}
          onPress={() => openAdvert(tile)}
        >
          <Picture
            uri={advertPicture(tile)}
            fit="contain"
            style={[styles.tile, { width, height: pxToDp(68) }]}
          />
        </Touchable>
      ))}
    </View>
  ));
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', gap: space.sm, marginTop: 10, marginHorizontal: space.lg },
  tile: { borderRadius: radius.lg },
});
