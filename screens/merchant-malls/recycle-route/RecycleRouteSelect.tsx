import { RoutePanes } from '#/components/form/route/RoutePanes';
import { FocusAwareStatusBar } from '#/components/layout/FocusAwareStatusBar';
import { Page } from '#/components/layout/Page';
import { SheetUnderHeader } from '#/components/layout/SheetUnderHeader';
import { CommonWhite } from '#/core/constants/colors';
import type { ScreenProps } from '#/core/navigation/routes';
import { dismissKeyboard } from '#/core/platform/keyboard';
import { GAME_CELLS } from './GameItemView';
import { useRecycleRoute } from './useRecycleRoute';

const LONGEST_SEARCH = 30;

/** Opened from the chat with a recycle merchant. The user says which game and server their account belongs to. */
export function RecycleRouteSelect({ route }: ScreenProps<'RecycleRouteSelect'>) {
  const { panes, isChoosingGame, choose, openLevel } = useRecycleRoute(route.params?.groupId);

  return (
    <Page background={CommonWhite}>
      <FocusAwareStatusBar barStyle="light-content" />
      <SheetUnderHeader>
        <RoutePanes
          route={panes}
          look="pills"
          cells={isChoosingGame ? GAME_CELLS : undefined}
          searchBox={{
            maxLength: LONGEST_SEARCH,
            offersClear: panes.search !== '',
            onClear: dismissKeyboard,
          }}
          onPressLevel={openLevel}
          onPressOption={choose}
        />
      </SheetUnderHeader>
    </Page>
  );
}
