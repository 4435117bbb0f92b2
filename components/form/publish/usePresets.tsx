import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useDecision } from '#/components/dialogs/useDecision';
import type { Form } from '#/components/form/useForm';
import type { FormValue } from '#/core/api/form/generalForm';
import { type QuickPublishPreset, quickPublishApi } from '#/core/api/goods/quickPublish';
import { type FormRecord, toRecords } from '#/core/forms/records';
import { useLatest } from '#/core/hooks/useLatest';
import { useLoad } from '#/core/hooks/useLoad';
import type { PublishRouteParams } from '#/core/navigation/params/publish';
import { useOptionalLoads } from '#/core/navigation/useOptionalLoads';
import { goodsTypeOf } from '#/core/publish/goodsTypeOf';
import { deletePreset, getPresetValues, listPresets, presetTitle } from '#/core/publish/presets';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import { ToastUtil } from '#/core/toast/ToastUtil';

const DECLINED = '不使用';

interface PresetOptions {
  params: PublishRouteParams;
  account: Form;
  /**
   * Receives a promise for each chosen preset. It resolves with false if the preset's account could not be filled in.
   */
  watch(choice: Promise<boolean>): void;
  /** Called when the account has been filled in from a preset. */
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
  const [chosen, setChosen] = useState<QuickPublishPreset | typeof DECLINED>();
  // A ref, so that a press before the next render also sends the id of the preset whose account is in the form.
  const quickGuid = useRef('');
  const decide = useDecision();
  // Runs a load. If it fails, repeats it later.
  const addExtra = useOptionalLoads();
  // Of two choices in quick succession the later one counts, whichever answer comes first.
  const latest = useLatest();

  /** Fills in the account, but leaves what the seller has typed `since` the choice, as that is newer. */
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

  /** Fills in the account of a preset, unless the seller has chosen otherwise while it was loading. */
  async function load(
    preset: QuickPublishPreset,
    isCurrent: () => boolean,
    since: readonly FormRecord[],
    options?: CallOptions,
  ) {
    const values = await getPresetValues(preset, options);
    if (values.ok && values.data.length > 0 && isCurrent()) {
      fill(values.data, preset, since);
      onFilled();
    }
    return values;
  }

  /** Returns whether the form holds the chosen preset, or something that was chosen later. */
  async function apply(preset: QuickPublishPreset, isCurrent: () => boolean, since: readonly FormRecord[]) {
    const hideLoading = ToastUtil.showLoading();
    const values = await load(preset, isCurrent, since);
    hideLoading();
    return !isCurrent() || (values.ok && values.data.length > 0);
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
    const preset = presets[index - 1];
    if (preset) return watch(check(preset));
    latest.cancel();
    fill([], DECLINED);
  }

  /** Deletes a preset, and fills in the one that the form was opened with, if any. */
  async function remove(gone: QuickPublishPreset) {
    const isCurrent = latest.begin();
    const since = account.store.records();
    const hideLoading = ToastUtil.showLoading();
    const removed = await deletePreset(gone);
    hideLoading();
    // Take it off the list now, as the list can be opened before it has reloaded.
    if (removed.ok)
      setData((page) => ({ ...page, PageResult: page.PageResult?.filter(({ Id }) => Id !== gone.Id) }));
    void reload();
    if (!removed.ok) return false;
    if (!isCurrent()) return true;
    if (opening && opening !== gone) return apply(opening, isCurrent, since);
    fill([], undefined, since);
    return true;
  }

  async function offerRemoval(expired: QuickPublishPreset) {
    if (await decide({ message: '记录已失效，是否删除', main: '删除' })) watch(remove(expired));
  }

  const startWithOpening = useEffectEvent(() => {
    const isCurrent = latest.begin();
    // Compare with `account.fields`, so that what was typed while the list was loading stays.
    if (opening) watch(addExtra((options) => load(opening, isCurrent, account.fields, options)));
  });
  const isReady = account.status === 'ready' && data !== undefined;
  useEffect(() => {
    if (isReady) startWithOpening();
  }, [isReady]);

  const isDeclined = chosen === DECLINED;
  const position = presets.findIndex(({ QuickId }) => !isDeclined && QuickId === chosen?.QuickId);
  return {
    /** The choices; empty for a seller without presets, who gets no row. */
    entries: presets.length > 0 ? [DECLINED, ...presets.map(presetTitle)] : [],
    /** The position of the choice among the entries, or -1. */
    chosenIndex: isDeclined ? 0 : position + 1 || -1,
    /** What the row shows. */
    chosenText: isDeclined || !chosen ? (chosen ?? '') : presetTitle(chosen),
    choose,
    quickGuid: () => quickGuid.current,
  };
}
