import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useDecision } from '#/components/dialogs/useDecision';
import type { Form } from '#/components/form/useForm';
import type { FormValue } from '#/core/api/form/generalForm';
import { type QuickPublishPreset, quickPublishApi } from '#/core/api/goods/quickPublish';
import { type FormRecord, toRecords } from '#/core/forms/records';
import { useLatest } from '#/core/hooks/useLatest';
import { useLoad } from '#/core/hooks/useLoad';
import type { PublishRouteParams } from '#/core/navigation/params/publish';
import { goodsTypeOf } from '#/core/publish/goodsTypeOf';
import { deletePreset, getPresetValues, listPresets, presetTitle } from '#/core/publish/presets';
import { call } from '#/core/request/call';
import { ToastUtil } from '#/core/toast/ToastUtil';

const DECLINED = '不使用';

interface PresetOptions {
  params: PublishRouteParams;
  account: Form;
  /** Hears of each choice until it is in the form, with whether it came there. */
  watch(choice: Promise<boolean>): void;
  /** The account has been filled in from a preset. */
  onFilled(): void;
}

/** The accounts that the seller has saved, from which the account section can be filled in. */
export function usePresets({ params, account, watch, onFilled }: PresetOptions) {
  const { lastId, dealType, isEdit, quickPublishId } = params;
  const { data, reload, setData } = useLoad(
    (options) => listPresets(lastId, goodsTypeOf(params), dealType, options),
    { enabled: !isEdit },
  );
  const presets = data?.PageResult ?? [];
  const opening = presets.find(({ QuickId }) => QuickId === quickPublishId);
  const openingAccount = useLoad((options) => getPresetValues({ Id: opening?.Id ?? '' }, options), {
    key: opening?.Id,
    enabled: opening !== undefined,
  });
  const [chosen, setChosen] = useState<QuickPublishPreset | typeof DECLINED>();
  /** Also what has yet to come. */
  const hasChosen = useRef(false);
  // What is sent must name the preset whose account is in the form, also before the next render.
  const quickGuid = useRef('');
  const decide = useDecision();
  // Of two choices in quick succession the later one counts, whichever answer comes first.
  const latest = useLatest();

  /** What has been typed `since` the seller chose is their later word, and stays. */
  function fill(
    values: FormValue[],
    source?: QuickPublishPreset | typeof DECLINED,
    since = account.store.records(),
  ) {
    const now = account.store.records();
    for (const [row, { Value = '', SelectIndex }] of toRecords(account.fields, 'publish', values).entries())
      if (now[row] === since[row]) account.store.setValue(row, Value, SelectIndex);
    quickGuid.current = source && source !== DECLINED ? source.QuickId : '';
    setChosen(source);
  }

  /** Tells whether the form holds what was chosen, or something that was chosen later. */
  async function apply(preset: QuickPublishPreset, isCurrent: () => boolean, since: readonly FormRecord[]) {
    const hideLoading = ToastUtil.showLoading();
    const values = await getPresetValues(preset);
    hideLoading();
    if (!isCurrent()) return true;
    if (!values.ok || values.data.length === 0) return false;
    fill(values.data, preset, since);
    onFilled();
    return true;
  }

  async function check(preset: QuickPublishPreset) {
    const isCurrent = latest.begin();
    const since = account.store.records();
    const checked = await call(quickPublishApi.check, { QuickGuid: preset.QuickId });
    if (!isCurrent()) return true;
    if (!checked.ok) return false;
    if (checked.data?.IsSame) return apply(preset, isCurrent, since);
    void offerRemoval(preset);
    return false;
  }

  function choose(index: number) {
    hasChosen.current = true;
    const preset = presets[index - 1];
    if (preset) return watch(check(preset));
    latest.cancel();
    fill([], DECLINED);
  }

  /** The form goes back to what it was opened with. */
  async function remove(gone: QuickPublishPreset) {
    const isCurrent = latest.begin();
    const since = account.store.records();
    const hideLoading = ToastUtil.showLoading();
    const removed = await deletePreset(gone);
    hideLoading();
    void reload();
    if (!removed.ok) return false;
    // The list can be opened before it has been loaded anew.
    setData((page) => ({ ...page, PageResult: page.PageResult?.filter(({ Id }) => Id !== gone.Id) }));
    if (!isCurrent()) return true;
    if (opening && opening !== gone) return apply(opening, isCurrent, since);
    fill([], undefined, since);
    return true;
  }

  async function offerRemoval(expired: QuickPublishPreset) {
    if (await decide({ message: '记录已失效，是否删除', main: '删除' })) watch(remove(expired));
  }

  const startWithOpening = useEffectEvent(() => {
    if (hasChosen.current || !openingAccount.data?.length) return;
    // The form may have been in use while the account was on its way.
    fill(openingAccount.data, opening, account.fields);
    onFilled();
  });
  const isReady = account.status === 'ready' && openingAccount.data !== undefined;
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
  };
}
