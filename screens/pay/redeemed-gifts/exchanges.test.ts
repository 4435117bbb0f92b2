/*
 * Checks how the words of a state choose the badge, and when a page ends the list.
 */
import { PresentFilter, presentsApi } from '#/core/api/gift/presents';
import { sandbox } from '#/testing/sandbox';
import { badgeLookOf, loadExchanges } from './exchanges';

// The first text contains both 等待 and 完成, so it holds only while waiting is tested first.
test.each([
  ['等待发货完成', 'rgba(255,163,13,0.10)'],
  ['兑换失败', '#F7F7F7'],
  ['支付成功', 'rgba(254,249,232,1)'],
  ['兑换成功', 'rgba(61,210,86,0.10)'],
  ['发货完成', 'rgba(61,210,86,0.10)'],
])('"%s" stands on %s', (state, background) => expect(badgeLookOf(state).background).toBe(background));

// Page 1 of 20 covers a total of 20 but not 21. A total of 0 is not believed while the page has a
// row.
test.each([
  [20, true],
  [21, false],
  [0, false],
])('the first page of a total of %i ends the list: %s', async (TotalRecord, ended) => {
  await sandbox.signIn('buyer');
  sandbox.override(presentsApi.list, {
    data: { PageResult: [{ Id: '1' }], PageIndex: 1, PageSize: 20, TotalRecord },
  });
  expect(await loadExchanges(PresentFilter.All, 1)).toMatchObject({ ended });
});
