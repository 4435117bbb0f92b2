import { useEffect, useState } from 'react';
import { homeConfigApi, type PublicConfigRow } from '#/core/api/stainfo/publicConfig';
import { useScreenFocused } from '#/core/navigation/useScreenFocused';
import { useUntilAnswered } from '#/core/navigation/useUntilAnswered';
import { call } from '#/core/request/call';
import { dataOrNull } from '#/core/request/outcome';
import { GrayScreenHelper } from './GrayScreenHelper';

const COLOUR_AFTER_MS = 120;

/** Only 0, "0" and an empty text turn it off. */
const turnsGray = (row: PublicConfigRow | undefined) =>
  row ? Number(row.ApollValue ?? Number.NaN) !== 0 : false;

/** On days of mourning Home is shown without colour, and only Home. */
export function useGrayMode() {
  const [isGray, setGray] = useState(false);
  const isFocused = useScreenFocused();

  useUntilAnswered(async function getPubConfig(options) {
    const answer = await call(homeConfigApi.get, { pubConfigKeys: 'Isgrayscale' }, options);
    setGray(turnsGray(dataOrNull(answer)?.[0]));
    return answer.ok;
  });

  useEffect(() => {
    if (!isGray) return;
    if (isFocused) return GrayScreenHelper.setEnableGrayScreen();
    const timer = setTimeout(GrayScreenHelper.disableGrayScreen, COLOUR_AFTER_MS);
    return () => clearTimeout(timer);
  }, [isGray, isFocused]);

  useEffect(() => (isGray ? GrayScreenHelper.disableGrayScreen : undefined), [isGray]);
}
