import type { FormValue } from '#/core/api/form/generalForm';
import type { GoodsPublishRequest } from '#/core/api/goods/publishing';
import { type QuickPublishPreset, quickPublishApi, type SavedFormValue } from '#/core/api/goods/quickPublish';
import type { OrderDealType } from '#/core/api/order/codes';
import { accountFormOf } from '#/core/publish/accountForm';
import { call } from '#/core/request/call';
import type { CallOptions } from '#/core/request/FetchManager';
import { dataOrNull, type Outcome } from '#/core/request/outcome';

/** High enough for all presets for one kind of goods, which are offered at once. */
const PAGE_SIZE = 80;

/** The presets for this goods type at this place. */
export const listPresets = (
  LastId: string,
  GoodsType: string,
  dealType: OrderDealType,
  options?: CallOptions,
) =>
  call(
    quickPublishApi.list,
    { LastId, GoodsType, DealType: accountFormOf(dealType), PageSize: PAGE_SIZE, PageIndex: 1 },
    options,
  );

/** The title by which a seller recognises a preset. */
export const presetTitle = ({ DealType, RoleName = '' }: QuickPublishPreset) => `[${DealType}]${RoleName}`;

/** Saved values as form values. */
export const savedValues = (saved: readonly SavedFormValue[] | null | undefined): FormValue[] =>
  (saved ?? []).map(({ FldId, Value }) => ({ FldId, FldValue: Value ?? '' }));

/** The account that a preset holds. */
export async function getPresetValues(
  { Id }: Pick<QuickPublishPreset, 'Id'>,
  options?: CallOptions,
): Promise<Outcome<FormValue[]>> {
  const answer = await call(quickPublishApi.detail, { Id }, options);
  if (!answer.ok) return answer;
  return { ok: true, data: savedValues(answer.data?.FormData?.Forms) };
}

export const deletePreset = ({ Id }: QuickPublishPreset) => call(quickPublishApi.remove, { ListId: [Id] });

/** Whether a seller has this very account among their presets. False if that can't be checked. */
export async function isPreset({ LastId, GoodsType, DealType, GeneraltFormInfo }: GoodsPublishRequest) {
  const filled = GeneraltFormInfo.FormInfo.filter(({ FldValue }) => FldValue);
  const page = await listPresets(LastId, GoodsType, DealType);
  // A preset is named after one of its values.
  const alike = (dataOrNull(page)?.PageResult ?? []).filter(
    ({ RoleName }) => !RoleName || filled.some(({ FldValue }) => FldValue === RoleName),
  );
  const kept = await Promise.all(alike.map((preset) => getPresetValues(preset)));
  return kept.some(
    (answer) =>
      answer.ok &&
      filled.every(({ FldId, FldValue }) =>
        answer.data.some((each) => each.FldId === FldId && each.FldValue === FldValue),
      ),
  );
}
