import type { RoutePicker } from '#/screens/buy/goods-list/route/useGameRoute';
import { FilterPanel, type PanelControls } from '#/screens/buy/panels/FilterPanel';
import { RouteBody } from './RouteBody';

export function GameRouteModal({ picker, ...controls }: PanelControls & { picker: RoutePicker }) {
  return (
    <FilterPanel {...controls} label="选择区服" under="filterBar">
      <RouteBody picker={picker} height={381} />
    </FilterPanel>
  );
}
