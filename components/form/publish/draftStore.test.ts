/*
 * Checks that entering a value clears the finding of its row only if the value differs from the
 * one in the draft.
 */
import { newDraft } from '#/core/publish/draft';
import { createDraftStore } from './draftStore';

test('a new value clears a finding, but not the same value, entered again as editing ends', () => {
  const { start, enter, showFindings, state } = createDraftStore();
  start(newDraft({}, 'coins'));
  showFindings([{ section: 1, row: 0, error: '请填写' }]);
  enter({ quantity: '' });
  expect(state().findings).toHaveLength(1);
  enter({ quantity: '3' });
  expect(state().findings).toEqual([]);
});
