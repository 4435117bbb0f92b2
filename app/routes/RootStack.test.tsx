import { fireEvent, screen } from '@testing-library/react-native';
import { loadedArea } from '#/app/routes/areas';
import { ROUTE_TABLE } from '#/app/routes/routeTable';
import type { Area, ScreenName } from '#/core/navigation/routes';
import { renderApp } from '#/testing/renderApp';

const AREAS_WITHOUT_SCREENS = (Object.keys(ROUTE_TABLE) as Area[]).filter((area) => loadedArea(area));

// The tour opens the routes that have a screen. Several of these hide their header or forbid the back gesture.
test.each(AREAS_WITHOUT_SCREENS)(
  'every route of %s says that it is not open, and can be left',
  async (area) => {
    const app = await renderApp();

    for (const name of Object.keys(ROUTE_TABLE[area]) as ScreenName[]) {
      await app.navigate(name);
      expect(screen.getByText('该功能暂未开放')).toBeOnTheScreen();
      fireEvent.press(screen.getByRole('button', { name: '返回' }));
      await app.expectRoute('Home');
    }
  },
);
