import { useLayoutEffect } from 'react';
import { RoutePanes } from '#/components/form/route/RoutePanes';
import { useHeaderMenu } from '#/components/header/useHeaderMenu';
import { Page } from '#/components/layout/Page';
import { CommonWhite } from '#/core/constants/colors';
import type { ScreenProps } from '#/core/navigation/routes';
import { dismissKeyboard } from '#/core/platform/keyboard';
import type { ChooserOption } from './levels';
import { MerchantAlert } from './MerchantAlert';
import { useChooser } from './useChooser';

const LONGEST_SEARCH = 30;

const isRecommended = ({ ReConnamd }: ChooserOption) => ReConnamd === '1';

/** The seller says what to publish, level by level: goods type, server and deal type. */
export function PublishGameRoute({ navigation, route }: ScreenProps<'PublishGameRoute'>) {
  const { gameInfo } = route.params;
  const { panes, choose, openLevel, refusal, closeRefusal } = useChooser(gameInfo);
  useLayoutEffect(() => navigation.setOptions({ title: gameInfo.Name }), [navigation, gameInfo.Name]);
  useHeaderMenu();

  return (
    <Page background={CommonWhite}>
      <RoutePanes
        route={panes}
        look="pills"
        searchBox={{
          maxLength: LONGEST_SEARCH,
          offersClear: panes.search !== '',
          onClear: dismissKeyboard,
        }}
        isRecommended={isRecommended}
        onPressLevel={openLevel}
        onPressOption={choose}
      />
      <MerchantAlert refusal={refusal} onClose={closeRefusal} />
    </Page>
  );
}
