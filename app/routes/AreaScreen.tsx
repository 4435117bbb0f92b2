import { useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { loadArea, loadedArea } from '#/app/routes/areas';
import { ThemeColor } from '#/core/constants/colors';
import type { Area, ScreenName, ScreenProps } from '#/core/navigation/routes';

/**
 * Draws a route's screen once its area has loaded. Not with `React.lazy`, which would remember a failed download
 * forever. Here, the error page's "重试" downloads the chunk again.
 */
export function AreaScreen({ area, ...props }: ScreenProps<ScreenName> & { area: Area }) {
  const [screens, setScreens] = useState(() => loadedArea(area));
  const [failure, setFailure] = useState<{ error: unknown }>();

  useEffect(() => {
    if (!screens) loadArea(area).then(setScreens, (error) => setFailure({ error }));
  }, [area, screens]);

  if (failure) throw failure.error;
  if (!screens) return <ActivityIndicator aria-label="加载中" color={ThemeColor} style={styles.loading} />;

  const Screen = screens[props.route.name];
  return <Screen {...props} />;
}

const styles = StyleSheet.create({
  loading: { flex: 1 },
});
