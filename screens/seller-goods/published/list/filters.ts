import type { Tab } from '#/components/tabs/TabStrip';

/** Matches all goods, as a tab or as a deal type. */
export const ALL = '-1';

/** Each `key` is a `TabStatus`. */
export const PUBLISH_LIST_TABS: readonly Tab<string>[] = [
  { key: ALL, label: '全部' },
  { key: '1', label: '等待审核' },
  { key: '2', label: '已上架' },
  { key: '3', label: '未上架' },
];

export const tabStatusAt = (index = 0) => PUBLISH_LIST_TABS[index]?.key ?? ALL;

export const DEAL_TYPE_FILTERS = [
  { name: '全部', id: ALL },
  { name: '客服代发', id: '1' },
  { name: '卖家发货', id: '2' },
  { name: '账号', id: '3' },
];
