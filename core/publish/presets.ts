import type { FormValue } from '#/core/api/form/generalForm';
import { type QuickPublishPreset, quickPublishApi, type SavedFormValue } from '#/core/api/goods/quickPublish';
import { call } from '#/core/request/call';
import type { Outcome } from '#/core/request/outcome';

/** What a seller knows a preset by. */
export const presetTitle = ({ DealType, RoleName = '' }: QuickPublishPreset) => `[${DealType}]${RoleName}`;

/** Saved values as `toRecords` takes them. */
export const savedValues = (saved: readonly SavedFormValue[] | null | undefined): FormValue[] =>
  (saved ?? []).map(({ FldId, Value }) => ({ FldId, FldValue: Value ?? '' }));

/** The account that a preset holds. */
export async function getPresetValues({ Id }: QuickPublishPreset): Promise<Outcome<FormValue[]>> {
  const answer = await call(quickPublishApi.detail, { Id });
  if (!answer.ok) return answer;
  return { ok: true, data: savedValues(answer.data?.FormData?.Forms) };
}

export const deletePreset = ({ Id }: QuickPublishPreset) => call(quickPublishApi.remove, { ListId: [Id] });
