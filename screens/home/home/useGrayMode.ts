import { useEffect } from 'react';
import { homeConfigApi, type PublicConfigRow } from '#/core/api/stainfo/publicConfig';
import { useLoad } from '#/core/hooks/useLoad';
import { useScreenFocused } from '#/core/navigation/useScreenFocused';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import { GrayScreenHelper } from './GrayScreenHelper';

const COLOUR_AFTER_MS = 120;

/** Only 0, "0" and an empty text turn it off. */
const turnsGray = (row: PublicConfigRow | undefined) =>
  row ? Number(row.ApollValue ?? Number.NaN) !== 0 : false;

/** On days of mourning Home is shown without colour, and only Home. */
export function useGrayMode() {
  const isFocused = useScreenFocused();
  const getPubConfig = (options: CallOptions) =>
    call(homeConfigApi.get, { pubConfigKeys: 'Isgrayscale' }, { ...options, quiet: true });
  const isGray = turnsGray(useLoad(getPubConfig).data?.[0]);

  useEffect(() => {
    if (!isGray) return;
    if (isFocused) return GrayScreenHelper.setEnableGrayScreen();
    const timer = setTimeout(GrayScreenHelper.disableGrayScreen, COLOUR_AFTER_MS);
    return () => clearTimeout(timer);
  }, [isGray, isFocused]);

  useEffect(() => (isGray ? GrayScreenHelper.disableGrayScreen : undefined), [isGray]);
}
