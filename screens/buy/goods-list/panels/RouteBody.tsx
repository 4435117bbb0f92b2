import { FlashList } from '@shopify/flash-list';
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, Text, View } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { CommonSeparator } from '#/components/layout/CommonSeparator';
import { ListCell } from '#/components/lists/ListCell';
import { Spinner } from '#/components/lists/Spinner';
import { CommonLineColor, CommonSubTitleGrayColor, CommonWhite, ThemeColor } from '#/core/constants/colors';
import { fontSize, goodsGradient, radius, space } from '#/core/constants/theme';
import { isMarked, type PanelLevel } from '#/screens/buy/goods-list/route/levels';
import type { RoutePicker } from '#/screens/buy/goods-list/route/useRoutePicker';
import { PanelButtons } from '#/screens/buy/panels/PanelButtons';
import { ChoiceRow } from './ChoiceRow';

/** The levels of a route beside the options of the active one. */
export function RouteBody({ picker, height }: { picker: RoutePicker; height: number }) {
  const { gameRouteConfig, options, seleOption: onPressOptions } = picker;

  return (
    <View style={[styles.body, { height }]}>
      <View style={styles.columns}>
        <View role="tablist" style={styles.levels}>
          {gameRouteConfig.map(
            (level, position) =>
              level.show && (
                <LevelRow
                  key={level.LevelType}
                  level={level}
                  onPress={() => picker.listRoutedSelected(position)}
                />
              ),
          )}
        </View>
        <View style={styles.options}>
          {options ? (
            <FlashList
              CellRendererComponent={ListCell}
              // Another level's options start at their top.
              key={options[0]?.Id}
              data={options}
              extraData={gameRouteConfig}
              renderItem={({ item }) => (
                <ChoiceRow
                  name={item.Name}
                  isMarked={isMarked(gameRouteConfig, item)}
                  onPress={() => onPressOptions(item)}
                />
              )}
            />
          ) : (
            <Spinner style={styles.options} />
          )}
        </View>
      </View>
      <CommonSeparator leftMargin={0} />
      <PanelButtons onReset={picker.routeReset} onConfirm={picker.routeConfirm} />
    </View>
  );
}

function LevelRow({ level, onPress }: { level: PanelLevel; onPress: () => void }) {
  const name = level.selectedInfo?.Name ?? level.RouteName;
  return (
    <Touchable
      label={name}
      role="tab"
      feedback="none"
      aria-selected={level.active}
      onPress={onPress}
      style={[styles.level, level.active && styles.active]}
    >
      {level.active && <LinearGradient colors={goodsGradient} style={styles.bar} />}
      <Text numberOfLines={1} style={[styles.name, level.selected && styles.selected]}>
        {name}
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
