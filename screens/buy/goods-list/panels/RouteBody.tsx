import { FlashList } from '@shopify/flash-list';
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, Text, View } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { CommonSeparator } from '#/components/layout/CommonSeparator';
import { ListCell } from '#/components/lists/ListCell';
import { LoadState } from '#/components/lists/LoadState';
import type { RouteNode } from '#/core/api/game/routes';
import { CommonLineColor, CommonSubTitleGrayColor, CommonWhite, ThemeColor } from '#/core/constants/colors';
import { fontSize, goodsGradient, radius, space } from '#/core/constants/theme';
import { placeOf, type RoutePicker } from '#/screens/buy/goods-list/route/useGameRoute';
import { PanelButtons } from '#/screens/buy/panels/PanelButtons';
import { shownLevels } from '#/screens/buy/panels/useServerWalk';
import { ChoiceRow } from './ChoiceRow';

const identityOf = (node: RouteNode | undefined) => node?.Identify ?? node?.Id;

/** The levels of a route, beside the options of the active level. */
export function RouteBody({ picker, height }: { picker: RoutePicker; height: number }) {
  const { gameRouteConfig, walk, seleOption: onPressOptions } = picker;
  const { choices, current, list } = walk;

  return (
    <View style={[styles.body, { height }]}>
      <View style={styles.columns}>
        <View role="tablist" style={styles.levels}>
          {shownLevels(gameRouteConfig, walk).map(({ LevelType, RouteName }, place) => (
            <LevelRow
              key={LevelType}
              name={RouteName}
              selectedInfo={choices[place]}
              isFirst={place === 0}
              isActive={place === current}
              onPress={() => picker.listRoutedSele(place)}
            />
          ))}
        </View>
        <View style={styles.options}>
          {list ? (
            <FlashList
              CellRendererComponent={ListCell}
              // After a change of level, the options start at the top.
              key={list.options[0]?.Id}
              data={list.options}
              extraData={choices}
              renderItem={({ item }) => (
                <ChoiceRow
                  name={item.Name}
                  isMarked={identityOf(choices[placeOf(gameRouteConfig, item)]) === identityOf(item)}
                  onPress={() => onPressOptions(item)}
                />
              )}
            />
          ) : (
            <LoadState status={picker.status} onRetry={picker.retry} />
          )}
        </View>
      </View>
      <CommonSeparator leftMargin={0} />
      <PanelButtons onReset={picker.routeReset} onConfirm={picker.routeConfirm} />
    </View>
  );
}

interface LevelRowProps {
  name: string;
  selectedInfo: RouteNode | undefined;
  isFirst: boolean;
  isActive: boolean;
  onPress: () => void;
}

function LevelRow({ name, selectedInfo, isFirst, isActive, onPress }: LevelRowProps) {
  const shown = selectedInfo?.Name ?? name;
  return (
    <Touchable
      label={shown}
      role="tab"
      feedback="none"
      aria-selected={isActive}
      onPress={onPress}
      style={[styles.level, isActive && styles.active]}
    >
      {isActive && <LinearGradient colors={goodsGradient} style={styles.bar} />}
      <Text numberOfLines={1} style={[styles.name, (isFirst || selectedInfo) && styles.selected]}>
        {shown}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  body: { flexShrink: 1 },
  columns: { flex: 1, flexDirection: 'row' },
  levels: { width: 116, backgroundColor: CommonLineColor },
  options: { flex: 1 },
  level: { height: 44, justifyContent: 'center', paddingLeft: space.lg, paddingRight: space.sm },
  active: { backgroundColor: CommonWhite },
  bar: { position: 'absolute', left: 6, width: 3, height: 14, borderRadius: radius.pill },
  name: { fontSize: fontSize.body, color: CommonSubTitleGrayColor },
  selected: { color: ThemeColor },
});
