import { useState } from 'react';
import { useFormOf, useFormState } from '#/components/form/useForm';
import { generalFormApi } from '#/core/api/form/generalForm';
import { dealTypesApi } from '#/core/api/game/dealTypes';
import { quickPublishApi } from '#/core/api/goods/quickPublish';
import type { ParamsOf } from '#/core/api/service';
import { appEvents } from '#/core/events/appEvents';
import { accountTextComplaint, missingValueComplaint, toRecords } from '#/core/forms/records';
import { useLoad } from '#/core/hooks/useLoad';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { useTimeout } from '#/core/hooks/useTimeout';
import { useHoldsDraft } from '#/core/navigation/drafts';
import { closeScreen } from '#/core/navigation/navigate';
import type { PresetRow } from '#/core/navigation/params/sell';
import type { ScreenProps } from '#/core/navigation/routes';
import { device } from '#/core/platform/device';
import { getPresetValues } from '#/core/publish/presets';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { useUploadWatch } from '#/core/uploads/uploadWatch';

const NOT_CHOSEN = -1;
const leaveMs = () => (device.os === 'android' ? 0 : 1000);

const withChild = (name: string, childName: string) => (childName ? `${name}/${childName}` : name);

const targetOf = (preset: PresetRow) => ({
  gameId: preset.GameId,
  lastId: preset.LastId || preset.GameId,
  route: `${preset.GameTitle}/${preset.GameQuFuName}`,
  goodsTypeId: preset.GoodTypeId7,
  childGoodsTypeId: preset.GoodTypeId8 ?? '',
  goodsType: withChild(preset.GameGoodsName7, preset.GameGoodsName8),
});

/** Loads the account's fields, filled in from `preset`. Leave it out once the seller has chosen a deal type. */
async function loadFields(
  query: { ObjectId: string; TypeId: string; ObjectType: number },
  options: CallOptions,
  preset?: PresetRow,
) {
  const fields = await call(generalFormApi.get, query, options);
  if (!fields.ok) return fields;
  const saved = preset && (await getPresetValues(preset, options));
  if (saved && !saved.ok) return saved;
  return { ok: true as const, data: toRecords(fields.data ?? [], 'compact', saved?.data) };
}

async function loadDealTypes(
  query: ParamsOf<typeof dealTypesApi.sellList>,
  options: CallOptions,
  isCurrent: () => boolean,
) {
  const answer = await call(dealTypesApi.sellList, query, options);
  if (answer.ok && !answer.data?.length && isCurrent()) ToastUtil.showText('交易方式不存在');
  return answer;
}

/** The state of the form that edits a preset: what is sold, where and how, and the account. */
export function usePresetForm({ key, params: { item } }: ScreenProps<'QuickPublishSetForm'>['route']) {
  const [target, setTarget] = useState(() => targetOf(item));
  const { gameId, lastId, goodsTypeId, childGoodsTypeId } = target;
  const [dealType, setDealType] = useState({ code: item.DealTypeEnum, presses: 0 });
  // The goods type whose deal types are offered. If the server changes, they stay until a goods type is chosen for it.
  const [typeOfOptions, setTypeOfOptions] = useState({ gameId, goodsTypeId });
  const [isSaved, setSaved] = useState(false);
  const leaving = useTimeout();
  useHoldsDraft(() => !isSaved);
  const { watchUpload, haveArrived } = useUploadWatch();

  const dealTypesFor = { gameId: typeOfOptions.gameId, gameShopTypeId: typeOfOptions.goodsTypeId };
  const options = useLoad((calls, isCurrent) => loadDealTypes(dealTypesFor, calls, isCurrent), {
    key: typeOfOptions,
    enabled: typeOfOptions.goodsTypeId !== '',
  });
  const isChosen = goodsTypeId !== '' && dealType.code !== NOT_CHOSEN;
  const fields = useLoad(
    (calls) =>
      loadFields(
        { ObjectId: gameId, TypeId: goodsTypeId, ObjectType: dealType.code },
        calls,
        dealType.presses === 0 ? item : undefined,
      ),
    { key: { gameId, goodsTypeId, dealType }, enabled: isChosen },
  );
  const form = useFormOf('compact', fields, { gameId, lastId, goodsTypeId });
  const isFilled = useFormState(form.store, ({ records }) => !missingValueComplaint(records));

  // Without a form, saving would erase the account that the preset holds.
  const canSave = isChosen && form.status === 'ready' && form.fields.length > 0 && isFilled && !isSaved;

  // Reads the form only now: the seller may have edited it while a picture was uploading.
  const saveEdit = useStableCallback(async () => {
    if (!canSave) return;
    const complaint = accountTextComplaint(form.store.records());
    if (complaint) return ToastUtil.showText(complaint);
    const answer = await call(quickPublishApi.edit, {
      Id: item.Id,
      LastId: lastId,
      GoodsType: childGoodsTypeId || goodsTypeId,
      DealType: String(dealType.code),
      Data: form.store.values(),
    });
    appEvents.emit('QuickPublishSetForm');
    if (!answer.ok) return;
    ToastUtil.showText('编辑成功！');
    setSaved(true);
    leaving.start(() => closeScreen(key), leaveMs());
  });
  const save = useSubmitLock(async () => {
    if (await haveArrived()) await saveEdit();
  });

  return {
    target,
    options,
    dealType: dealType.code,
    form,
    /** Whether there is a form to show. */
    isChosen,
    canSave,
    save,
    watchUpload,

    chooseRoute: (newGameId: string, newLastId: string, names: string) =>
      setTarget({
        gameId: newGameId,
        lastId: newLastId,
        route: names.replace(/\/$/, ''),
        goodsTypeId: '',
        childGoodsTypeId: '',
        goodsType: '',
      }),

    chooseGoodsType(typeId: string, childTypeId: string, name: string, childName: string) {
      setTarget({
        ...target,
        goodsTypeId: typeId,
        childGoodsTypeId: childTypeId,
        goodsType: withChild(name, childName),
      });
      setTypeOfOptions({ gameId, goodsTypeId: typeId });
      setDealType({ ...dealType, code: NOT_CHOSEN });
    },

    chooseDealType(code: number) {
      setDealType(({ presses }) => ({ code, presses: presses + 1 }));
      if (goodsTypeId === '') ToastUtil.showText('商品类型未选择完整');
    },
  };
}
