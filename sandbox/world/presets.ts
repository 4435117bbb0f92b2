/*
 * Keeps the game accounts that sellers have saved, one list for each user, in memory. A preset's
 * values belong to the form of its place, which is the server or game, goods type and deal type
 * together, so the form is looked up anew to check or fill a preset. The demo seller's list is
 * seeded through the same `save` that later calls use. Lists are replaced when presets are added
 * or removed, but an edit changes the preset itself.
 */
import { SpecialAttribute } from '#/core/api/form/codes';
import type { FormValue, GeneralFormField } from '#/core/api/form/generalForm';
import { OrderDealType } from '#/core/api/order/codes';
import { refuse } from '#/sandbox/gateway/refusal';
import { GAMES } from '#/sandbox/world/catalogue/games';
import {
  gameOf,
  goodsTypeNamed,
  goodsTypesOf,
  nodeNamed,
  serversOf,
} from '#/sandbox/world/catalogue/lookups';
import { fieldOf, formOf } from '#/sandbox/world/forms/forms';
import type { Ids } from '#/sandbox/world/ids';
import type { User, Users } from '#/sandbox/world/users';

interface PresetDetails {
  /** A server, or the game itself. */
  lastId: string;
  goodsTypeId: string;
  dealType: OrderDealType;
  values: FormValue[];
}

export interface Preset extends PresetDetails {
  id: string;
  quickId: string;
}

/**
 * What decides which fields the form has, apart from the answers to them.
 */
type Place = Omit<PresetDetails, 'values'>;

const fieldsAt = ({ lastId, goodsTypeId, dealType }: Place) =>
  formOf(dealType, gameOf(lastId)?.Id, goodsTypesOf(goodsTypeId)[0]?.Id);

/** Whether the account form still asks for what the preset holds. */
export function isCurrent(preset: Preset) {
  // Equal counts and no unknown id together mean that the form has neither gained nor lost a
  // field. The ids alone would miss a new field that the preset has no value for.
  const asked = fieldsAt(preset).map(({ FldGuid }) => FldGuid);
  return (
    asked.length === preset.values.length && preset.values.every(({ FldId = '' }) => asked.includes(FldId))
  );
}

const NAMING_PARTS = [SpecialAttribute.Role, SpecialAttribute.GameAccount];

/** The name that lists show for a preset: its role, or else its login, or else the first value filled in. */
export function roleNameOf({ values }: Preset) {
  // The outer loop runs over the naming parts, so a role wins even where the login comes earlier
  // in the values. Parts left empty are passed over.
  const named = NAMING_PARTS.map((part) =>
    values.find(({ FldId, FldValue }) => FldValue && fieldOf(FldId)?.SpecialAttribute === part),
  ).find(Boolean);
  return (named ?? values.find(({ FldValue }) => FldValue))?.FldValue ?? '';
}

/** The accounts that sellers have saved for publishing, the newest first. */
export function createPresets(ids: Ids, users: Users) {
  const presets = new Map<User, Preset[]>();
  // A user who has saved nothing gets an empty list, and no entry is made for them.
  const of = (user: User) => presets.get(user) ?? [];
  const find = (user: User, id: string) => of(user).find((each) => each.id === id);

  function save(user: User, details: PresetDetails) {
    const preset = { ...details, id: String(52_000 + ids.next('preset')), quickId: ids.guid('preset') };
    // Puts the new preset in front, in a new array, so a list that `of` gave out before stays as
    // it was.
    presets.set(user, [preset, ...of(user)]);
    return preset;
  }

  // The seeds come oldest first and each is put in front of the last, which leaves the newest on
  // top.
  for (const seed of seeds()) save(users.named('seller'), seed);

  return {
    of,
    find,
    save,

    // Both checks on the details come before the assignment, so a refused edit leaves the preset
    // untouched. A successful one keeps the preset's ids and its position in the list.
    edit(user: User, id: string, details: PresetDetails) {
      const preset = find(user, id);
      if (!preset) return refuse('记录不存在');
      if (goodsTypesOf(details.goodsTypeId).length === 0) return refuse('请选择商品类型');
      if (fieldsAt(details).length === 0) return refuse('请选择交易类型');
      Object.assign(preset, details);
      return undefined;
    },

    // Ids that the user does not have are ignored. `void` drops the map that `set` returns.
    remove: (user: User, removed: string[]) =>
      void presets.set(
        user,
        of(user).filter(({ id }) => !removed.includes(id)),
      ),
  };
}

const ROLES = ['慕容听雪', '南宫逐风', '上官揽月', '独孤长歌', '司空无忧', '白羽', '青衫客', '折花'];
const LOGINS = ['tingxue0310', 'zhufeng88', 'lanyue_shop', 'changge2016', 'wuyou520'];
const LEGACY_FIELD = 'f1e1d000-0000-4000-8000-999999999999';

/**
 * Wraps round at the end of the list: with five logins, index 7 gives the third.
 */
const pick = (texts: string[], index: number) => texts[index % texts.length] ?? '';

/**
 * Answers by the field's name. A field with options separated by `|` takes the first one, and
 * others stay empty.
 */
function answerTo({ FldName, MFldDesc }: GeneralFormField, index: number) {
  if (FldName === '角色等级') return '85';
  if (FldName === '游戏账号') return pick(LOGINS, index);
  if (FldName.endsWith('密码')) return 'Qf#2025jian';
  if (FldName.endsWith('角色')) return pick(ROLES, index);
  return MFldDesc?.includes('|') ? pick(MFldDesc.split('|'), 0) : '';
}

/** The oldest first. The last few are special cases. */
function seeds(): PresetDetails[] {
  const at = (place: Place, index: number) => ({
    ...place,
    values: fieldsAt(place).map((field) => ({
      FldId: field.FldGuid,
      FldValue: answerTo(field, index),
    })),
  });
  const coins = goodsTypeNamed(GAMES.flagship, '游戏币').Id;
  const quietServer = nodeNamed(GAMES.flagship, '烟雨江南').Id;

  // Up to ten servers from each of three games. The index restarts with each game: 0 is coins by
  // service delivery, 1 a weapon by seller delivery, 3 a weapon by service delivery.
  const ordinary = [GAMES.oneLevel, GAMES.unitPriceSorted, GAMES.crossServer].flatMap((game) =>
    serversOf(game)
      .slice(0, 10)
      .flatMap(({ Id }, index) => ({
        lastId: Id,
        goodsTypeId: goodsTypeNamed(game, index % 2 ? '武器' : '游戏币').Id,
        dealType: index % 3 ? OrderDealType.SellerDelivery : OrderDealType.ServiceDelivery,
      })),
  );
  const special: Place[] = [
    { lastId: GAMES.noRoute.Id, goodsTypeId: goodsTypeNamed(GAMES.noRoute, '点券').Id, dealType: 1 },
    {
      lastId: serversOf(GAMES.mobileFlagship)[0]?.Id ?? '',
      goodsTypeId: goodsTypeNamed(GAMES.mobileFlagship, '账号').Id,
      dealType: OrderDealType.Account,
    },
    { lastId: quietServer, goodsTypeId: coins, dealType: OrderDealType.ServiceDelivery },
    { lastId: quietServer, goodsTypeId: coins, dealType: OrderDealType.ServiceDelivery },
  ];
  // Here the index runs through the whole list, so roles and logins keep changing from one game to
  // the next. The extra value below goes to the last but one, which makes `isCurrent` false for
  // it, while the last has the same place and still matches its form. New entries in `special`
  // must go before these two.
  const all = [...ordinary, ...special].map(at);
  // The form has lost a field since this one was saved.
  all.at(-2)?.values.push({ FldId: LEGACY_FIELD, FldValue: '3' });
  return all;
}
