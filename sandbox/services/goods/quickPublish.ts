/*
 * Manages the presets that fill in a publish form for the signed-in user. `list` and `detail` read
 * them, `check` tells whether one is still current, and `edit` and `remove` pass the change to the
 * store. A preset has two keys: `detail` and `edit` go by `id`, while `check` goes by `quickId`.
 */
import { type QuickPublishPreset, quickPublishApi } from '#/core/api/goods/quickPublish';
import { refuse, serve, signedIn } from '#/sandbox/gateway/handlers';
import { pageOf } from '#/sandbox/gateway/paging';
import { toNumber } from '#/sandbox/gateway/params';
import { DEAL_TYPE_NAMES } from '#/sandbox/world/catalogue/dealTypeNames';
import { gameOf } from '#/sandbox/world/catalogue/lookups';
import { fieldOf } from '#/sandbox/world/forms/forms';
import { isCurrent, type Preset, roleNameOf } from '#/sandbox/world/presets';

const ALL_DEAL_TYPES = -1;

/** Publish forms filter the presets by form type, which several deal types share. */
const formTypeOf = ({ dealType }: Preset) => (dealType % 2 === 0 ? 2 : 1);

/**
 * A preset for a game as a whole, rather than for a node within it, sends no `LastId`. The deal
 * type goes out both as a name and as its code.
 */
const toWire = (preset: Preset): QuickPublishPreset => ({
  Id: preset.id,
  QuickId: preset.quickId,
  LastId: gameOf(preset.lastId)?.Id === preset.lastId ? '' : preset.lastId,
  GoodsType: preset.goodsTypeId,
  DealType: DEAL_TYPE_NAMES[preset.dealType]?.GameName ?? '',
  DealTypeEnum: preset.dealType,
  RoleName: roleNameOf(preset),
});

export const quickPublish = serve(quickPublishApi, {
  list: signedIn((query, { world, user }) => {
    // The query's `DealType` holds a form type, not a deal type: asking for 2 finds presets with
    // deal types 2 and 4, and asking for 1 finds the odd ones.
    const formType = toNumber(query.DealType, ALL_DEAL_TYPES);
    // A filter left empty falls back to the preset's own value, so it compares equal and lets the
    // preset through.
    const asked = world.presets
      .of(user)
      .filter(
        (preset) =>
          (formType === ALL_DEAL_TYPES || formTypeOf(preset) === formType) &&
          preset.lastId === (query.LastId || preset.lastId) &&
          preset.goodsTypeId === (query.GoodsType || preset.goodsTypeId),
      );
    return pageOf(asked, query, toWire);
  }),

  detail: signedIn(({ Id }, { world, user }) => {
    const preset = world.presets.find(user, Id);
    if (!preset) return refuse('记录不存在');
    // The field type is looked up when asked for, not stored with the preset. It is undefined if
    // `fieldOf` finds no such field.
    const Forms = preset.values.map(({ FldId = '', FldValue }) => ({
      FldId,
      FldType: fieldOf(FldId)?.FldType,
      Value: FldValue,
    }));
    return { FormData: { Forms } };
  }),

  check: signedIn(({ QuickGuid }, { world, user }) => {
    // Searches the user's own presets, so another user's `quickId` is refused as not found.
    const preset = world.presets.of(user).find(({ quickId }) => quickId === QuickGuid);
    return preset ? { IsSame: isCurrent(preset) } : refuse('记录不存在');
  }),

  edit: signedIn(({ Id, LastId, GoodsType, DealType, Data }, { world, user }) =>
    world.presets.edit(user, Id, {
      lastId: LastId,
      goodsTypeId: GoodsType,
      dealType: toNumber(DealType),
      values: Data,
    }),
  ),

  remove: signedIn(({ ListId }, { world, user }) => world.presets.remove(user, ListId)),
});
