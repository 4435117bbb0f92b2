import type { GameInfoListEntry } from '#/core/api/game/gameInfo';
import { type QuickPublishPreset, quickPublishApi } from '#/core/api/goods/quickPublish';
import { placeNamesOf } from '#/core/catalogue/placeNames';
import { isPartPage } from '#/core/hooks/endRules';
import type { PageContext } from '#/core/hooks/pages';
import { PAGE_SIZE } from '#/core/hooks/usePagedList';
import type { PresetRow } from '#/core/navigation/params/sell';
import { joinGameInfo } from '#/core/queries/gameInfo';
import { call } from '#/core/request/call';

const EVERY_DEAL_TYPE = -1;

function withGame(preset: QuickPublishPreset, entry: GameInfoListEntry): PresetRow {
  const [type, childType] = entry.GoodsType ?? [];
  const { game, route } = placeNamesOf(entry);
  return {
    ...preset,
    GameTitle: game,
    GameId: entry.GameInfo?.Id ?? '',
    Icon: entry.GameInfo?.Icon,
    GameQuFuName: route.join('/'),
    GameGoodsName7: type?.Name ?? '',
    GoodTypeId7: type?.Id ?? '',
    GoodsProperty: type?.Property,
    GameGoodsName8: childType?.Name ?? '',
    GoodTypeId8: childType?.Id ?? null,
  };
}

/**
 * If a preset's game failed to load, keeps the game shown before, unless the preset's server or goods type has changed.
 */
export const withFormerGame = (preset: PresetRow, former: PresetRow): PresetRow =>
  preset.LastId === former.LastId && preset.GoodsType === former.GoodsType
    ? { ...former, DealType: preset.DealType, DealTypeEnum: preset.DealTypeEnum, RoleName: preset.RoleName }
    : preset;

/** One page of the user's presets with the names of their games. */
export async function loadPresets(PageIndex: number, { options }: Pick<PageContext<PresetRow>, 'options'>) {
  const page = await call(
    quickPublishApi.list,
    { PageIndex, PageSize: PAGE_SIZE, DealType: EVERY_DEAL_TYPE },
    options,
  );
  if (!page.ok) return page;
  const presets = (page.data.PageResult ?? []).map((each) => ({ ...each, LastId: each.LastId ?? '' }));
  return { ...(await joinGameInfo(presets, withGame, options)), ended: isPartPage(presets, PAGE_SIZE) };
}
