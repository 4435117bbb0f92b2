/*
 * Takes two presets of a seller through reading, checking and deleting against the sandbox. The
 * order matters: the second preset is checked before it is deleted.
 */
import { quickPublishApi } from '#/core/api/goods/quickPublish';
import { call } from '#/core/request/call';
import { sandbox } from '#/testing/sandbox';
import { deletePreset, getPresetValues, presetTitle } from './presets';

test('a preset is read, checked and deleted', async () => {
  await sandbox.signIn('seller');
  // A failed answer gives an empty list, which the check below turns into an error.
  const list = async () => {
    const answer = await call(quickPublishApi.list, { PageIndex: 1, PageSize: 80, DealType: -1 });
    return (answer.ok && answer.data.PageResult) || [];
  };
  const [newest, outdated] = await list();
  if (!newest || !outdated) throw new Error('The seller has no presets');

  expect(presetTitle(newest)).toMatch(/^\[客服代发\].+/);
  // The preset is named after its first value. `isPreset` relies on such a match when it picks the
  // presets to read.
  expect(await getPresetValues(newest)).toMatchObject({
    ok: true,
    data: [{ FldValue: newest.RoleName }, {}, {}, {}],
  });
  const check = ({ QuickId }: typeof newest) => call(quickPublishApi.check, { QuickGuid: QuickId });
  expect(await check(newest)).toMatchObject({ data: { IsSame: true } });
  expect(await check(outdated)).toMatchObject({ data: { IsSame: false } });

  await deletePreset(outdated);
  const left = await list();
  // Without this, an empty list from a failed read would also pass the next check.
  expect(left.length).toBeGreaterThan(20);
  expect(left.some(({ Id }) => Id === outdated.Id)).toBe(false);
});
