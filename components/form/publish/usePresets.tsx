import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { CommonAlert } from '#/components/dialogs/CommonAlert';
import type { Form } from '#/components/form/useForm';
import type { FormValue } from '#/core/api/form/generalForm';
import { type QuickPublishPreset, quickPublishApi } from '#/core/api/goods/quickPublish';
import { toRecords } from '#/core/forms/records';
import { useLatest } from '#/core/hooks/useLatest';
import { useLoad } from '#/core/hooks/useLoad';
import type { PublishRouteParams } from '#/core/navigation/params/publish';
import { accountFormOf } from '#/core/publish/accountForm';
import { goodsTypeOf } from '#/core/publish/goodsTypeOf';
import { deletePreset, getPresetValues, presetTitle } from '#/core/publish/presets';
import { call } from '#/core/request/call';
import { ToastUtil } from '#/core/toast/ToastUtil';

/** All presets for one kind of goods are offered at once. */
const PAGE_SIZE = 80;

const DECLINED = '不使用';

interface PresetOptions {
  params: PublishRouteParams;
  account: Form;
  /** The account has been filled in from a preset. */
  onFilled(): void;
}

/** The accounts that the seller has saved, from which the account section can be filled in. */
export function usePresets({ params, account, onFilled }: PresetOptions) {
  const { lastId, dealType, isEdit, quickPublishId } = params;
  const { data, reload, setData } = useLoad(
    () =>
      call(quickPublishApi.list, {
        LastId: lastId,
        GoodsType: goodsTypeOf(params),
        DealType: accountFormOf(dealType),
        PageSize: PAGE_SIZE,
        PageIndex: 1,
      }),
    { enabled: !isEdit },
  );
  const presets = data?.PageResult ?? [];
  const [chosen, setChosen] = useState<QuickPublishPreset | typeof DECLINED>();
  // What is sent must name the preset whose account is in the form, also before the next render.
  const quickGuid = useRef('');
  const [expired, setExpired] = useState<QuickPublishPreset>();
  // Of two choices in quick succession the later one counts, whichever answer comes first.
  const latest = useLatest();

  function fill(values: FormValue[], source?: QuickPublishPreset | typeof DECLINED) {
    for (const [row, { Value = '', SelectIndex }] of toRecords(account.fields, 'publish', values).entries())
      account.store.setValue(row, Value, SelectIndex);
    quickGuid.current = source && source !== DECLINED ? source.QuickId : '';
    setChosen(source);
  }

  async function apply(preset: QuickPublishPreset, isCurrent: () => boolean) {
    const hideLoading = ToastUtil.showLoading();
    const values = await getPresetValues(preset);
    hideLoading();
    if (!values.ok || !isCurrent() || values.data.length === 0) return;
    fill(values.data, preset);
    onFilled();
  }

  async function choose(index: number) {
    const isCurrent = latest.begin();
    const preset = presets[index - 1];
    if (!preset) return fill([], DECLINED);
    const check = await call(quickPublishApi.check, { QuickGuid: preset.QuickId });
    if (!check.ok || !isCurrent()) return;
    if (check.data?.IsSame) await apply(preset, isCurrent);
    else setExpired(preset);
  }

  async function removeExpired() {
    setExpired(undefined);
    if (!expired) return;
    const hideLoading = ToastUtil.showLoading();
    const removed = await deletePreset(expired);
    hideLoading();
    if (!removed.ok) return reload();
    latest.cancel();
    fill([]);
    // The list can be opened before it has been loaded anew.
    setData((page) => ({ ...page, PageResult: page.PageResult?.filter(({ Id }) => Id !== expired.Id) }));
    void reload();
    if (expired !== opening) applyOpening();
  }

  const opening = presets.find(({ QuickId }) => QuickId === quickPublishId);
  function applyOpening() {
    if (opening) void apply(opening, latest.begin());
  }
  // A later load of the list leaves the form alone, as the seller may have chosen otherwise since.
  const startWithOpening = useEffectEvent(applyOpening);
  const isReady = account.status === 'ready' && data !== undefined;
  useEffect(() => {
    if (isReady) startWithOpening();
  }, [isReady]);

  const isDeclined = chosen === DECLINED;
  const position = presets.findIndex(({ QuickId }) => !isDeclined && QuickId === chosen?.QuickId);
  return {
    /** What can be chosen; nothing for a seller without presets, who gets no row. */
    entries: presets.length > 0 ? [DECLINED, ...presets.map(presetTitle)] : [],
    /** The position of the choice among the entries, or -1. */
    chosenIndex: isDeclined ? 0 : position + 1 || -1,
    /** What the row shows. */
    chosenText: isDeclined || !chosen ? (chosen ?? '') : presetTitle(chosen),
    choose,
    quickGuid: () => quickGuid.current,
    dialog: (
      <CommonAlert
        visible={expired !== undefined}
        message="记录已失效，是否删除"
        cancel="取消"
        sure="删除"
        onBack={() => setExpired(undefined)}
        cancelClick={() => setExpired(undefined)}
        sureClick={removeExpired}
      />
    ),
  };
}
