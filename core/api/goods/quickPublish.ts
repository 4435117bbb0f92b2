import type { FormValue } from '#/core/api/form/generalForm';
import type { Page, PageQuery } from '#/core/api/paging';
import { get, postJson, service } from '#/core/api/service';

/** An account that a seller has saved, to publish from it again. */
export interface QuickPublishPreset {
  Id: string;
  /** The preset's id in publish forms. */
  QuickId: string;
  /** Missing for goods that are valid on every server. */
  LastId?: string;
  /** The child type where there is one. */
  GoodsType: string;
  /** The deal type in words. */
  DealType: string;
  /** An `OrderDealType`. */
  DealTypeEnum: number;
  RoleName?: string;
}

/** A value as it was submitted: a choice is its option's text. */
export interface SavedFormValue {
  FldId: string;
  FldType?: number;
  Value?: string | null;
}

interface PresetQuery extends PageQuery {
  /** 2 for presets of goods that the seller delivers, 1 for all others, -1 for both. */
  DealType: -1 | 1 | 2;
  LastId?: string;
  GoodsType?: string;
}

interface PresetEdit {
  Id: string;
  /** The game where no server was chosen. */
  LastId: string;
  GoodsType: string;
  DealType: string;
  Data: FormValue[];
}

export const quickPublishApi = service('goods', {
  list: get<PresetQuery, Page<QuickPublishPreset>>('/Api/QuickPublishSet/UserCenter/List'),
  detail: get<{ Id: string }, { FormData?: { Forms?: SavedFormValue[] } } | null>(
    '/Api/QuickPublishSet/UserCenter/GetDetail',
  ),
  /** Whether the form is still the one that the preset was saved from. */
  check: get<{ QuickGuid: string }, { IsSame?: boolean } | null>(
    '/Api/QuickPublishSet/UserCenter/CheckQuickFormChange',
  ),
  edit: postJson<PresetEdit>('/Api/QuickPublishSet/UserCenter/Edit'),
  remove: postJson<{ ListId: string[] }>('/Api/QuickPublishSet/UserCenter/Delete'),
});
