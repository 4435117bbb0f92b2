import type { FormValue } from '#/core/api/form/generalForm';
import { type QuickPublishPreset, quickPublishApi } from '#/core/api/goods/quickPublish';
import { call } from '#/core/request/call';
import type { Outcome } from '#/core/request/outcome';

/** What a seller knows a preset by. */
export const presetTitle = ({ DealType, RoleName = '' }: QuickPublishPreset) => `[${DealType}]${RoleName}`;

/** The account that a preset holds, as `toRecords` takes it. */
export async function getPresetValues({ Id }: QuickPublishPreset): Promise<Outcome<FormValue[]>> {
  const answer = await call(quickPublishApi.detail, { Id });
  if (!answer.ok) return answer;
  const saved = answer.data?.FormData?.Forms ?? [];
  return { ok: true, data: saved.map(({ FldId, Value }) => ({ FldId, FldValue: Value ?? '' })) };
}

export const deletePreset = ({ Id }: QuickPublishPreset) => call(quickPublishApi.remove, { ListId: [Id] });
