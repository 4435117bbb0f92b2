/*
 * Checks that the section's title depends on whether the shop lists attributes at all, not on
 * whether one of them is drawn.
 */
import { screen } from '@testing-library/react-native';
import { createDraftStore } from '#/components/form/publish/draftStore';
import type { AttrFormField } from '#/core/api/goods/publishing';
import { render } from '#/testing/render';
import { GoodsSection } from './GoodsSection';

/**
 * Counts as an attribute but gets no row, which separates the two conditions.
 */
const REMINDER = { TypeId: 1, TypeName: '防骗提醒', FormType: 0 };

test.each<[fields: AttrFormField[], titles: number]>([
  [[], 0],
  [[REMINDER], 1],
])('the title stands over the goods as soon as they have attributes, shown or not', (fields, titles) => {
  render(<GoodsSection form={{ shop: { GoodsAttributesList: fields }, draft: createDraftStore() }} />);
  expect(screen.queryAllByText('商品信息')).toHaveLength(titles);
  expect(screen.queryByText('防骗提醒')).toBeNull();
});
