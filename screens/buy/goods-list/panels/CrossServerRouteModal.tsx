import { ScrollView, StyleSheet } from 'react-native';
import { CommonSeparator } from '#/components/layout/CommonSeparator';
import { TabStrip } from '#/components/tabs/TabStrip';
import type { InterworkingGroup } from '#/core/api/game/interworking';
import { CommonTitleGrayColor, ThemeColor } from '#/core/constants/colors';
import { space } from '#/core/constants/theme';
import { useDraft } from '#/core/hooks/useDraft';
import { type RoutePicker, RouteTab } from '#/screens/buy/goods-list/route/useGameRoute';
import { ChipGrid } from '#/screens/buy/panels/ChipGrid';
import { FilterPanel, type PanelControls } from '#/screens/buy/panels/FilterPanel';
import { RouteBody } from './RouteBody';

const BODY_HEIGHT = 351;

const TABS = [
  { key: RouteTab.Groups, label: '按跨区' },
  { key: RouteTab.Levels, label: '按区服' },
];

interface CrossServerRouteModalProps extends PanelControls {
  selectHtPos: RouteTab;
  interworkingOptions: InterworkingGroup[];
  chosenGroup: InterworkingGroup | undefined;
  picker: RoutePicker;
  onSelectInterworkingOptions: (group: InterworkingGroup) => void;
}

/** The route panel of a game whose servers are joined in named groups. */
export function CrossServerRouteModal({
  selectHtPos,
  interworkingOptions,
  chosenGroup,
  picker,
  onSelectInterworkingOptions,
  ...controls
}: CrossServerRouteModalProps) {
  const [selectPos, setSelectPos] = useDraft(selectHtPos);

  return (
    <FilterPanel {...controls} label="选择区服" under="filterBar">
      <TabStrip
        tabs={TABS}
        value={selectPos}
        onChange={setSelectPos}
        textStyle={styles.tab}
        selectedTextStyle={styles.shownTab}
      />
      <CommonSeparator leftMargin={0} />
      {selectPos === RouteTab.Levels ? (
        <RouteBody picker={picker} height={BODY_HEIGHT} />
      ) : (
        <ScrollView style={styles.groups} contentContainerStyle={styles.grid}>
          <ChipGrid
            items={interworkingOptions}
            labelOf={(group) => group.InterworkingName}
            isChosen={(group) => group.InterworkingId === chosenGroup?.InterworkingId}
            onPress={(group) => onSelectInterworkingOptions(group)}
          />
        </ScrollView>
      )}
    </FilterPanel>
  );
}

const styles = StyleSheet.create({
  tab: { color: CommonTitleGrayColor },
  shownTab: { color: ThemeColor },
  groups: { maxHeight: BODY_HEIGHT },
  grid: { paddingTop: space.xs, paddingBottom: space.lg },
});
