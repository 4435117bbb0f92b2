import { useSyncExternalStore } from 'react';
import type { AttrFieldValue, FieldCheckResult } from '#/core/forms/values';
import { createStore } from '#/core/hooks/createStore';
import { EMPTY_DRAFT, type PublishDraft } from '#/core/publish/draft';
import { isAt, ROW_OF, type RowAddress, Section } from '#/core/publish/rows';

/** `ROW_OF`, typed for every part of the draft. Most parts have no row to show a check's finding. */
const rowOf: Partial<Record<keyof PublishDraft, RowAddress>> = ROW_OF;

export interface DraftState {
  draft: PublishDraft;
  /** All findings of the last check. The account's rows read theirs from the account's `FormStore`. */
  findings: readonly FieldCheckResult[];
  /** Whether the draft has the form's starting values. Until then only the agreement can be ticked. */
  isStarted: boolean;
}

/**
 * What the seller has entered into a publish form's own rows, such as the price. The account's fields have a
 * `FormStore`. Both live outside React, so that a keystroke redraws only that value's row, not the screen.
 */
export function createDraftStore() {
  // As in `createFormStore`, the session must not keep what was entered in a closed form.
  const { get, set, subscribe } = createStore<DraftState>(
    { draft: EMPTY_DRAFT, findings: [], isStarted: false },
    { outlivesUser: true },
  );

  return {
    state: get,
    subscribe,
    /** For event handlers. While rendering, read through `usePublishDraft`. */
    get: () => get().draft,
    start: (draft: PublishDraft) =>
      set({ draft: { ...draft, agreed: get().draft.agreed }, findings: [], isStarted: true }),

    /**
     * Enters values, and clears the findings of the rows that change. A press can end the editing of a field, which may
     * enter the same value again after the checks. That must not clear the findings.
     */
    enter(values: Partial<PublishDraft>) {
      const { draft, findings, isStarted } = get();
      const names = Object.keys(values) as (keyof PublishDraft)[];
      const changed = names.flatMap((name) => (values[name] === draft[name] ? [] : (rowOf[name] ?? [])));
      const isAnswered = (finding: FieldCheckResult) => changed.some((address) => isAt(address, finding));
      set({
        isStarted,
        draft: { ...draft, ...values },
        findings: findings.some(isAnswered) ? findings.filter((each) => !isAnswered(each)) : findings,
      });
    },
    enterAttribute(row: number, value: Partial<AttrFieldValue>) {
      const { draft, findings, isStarted } = get();
      const attrValues = draft.attrValues.map((each, index) =>
        index === row ? { ...each, ...value } : each,
      );
      const others = findings.filter((each) => !isAt({ section: Section.Goods, row }, each));
      set({ draft: { ...draft, attrValues }, findings: others, isStarted });
    },
    /** Replaces the check's findings; an empty list clears them. */
    showFindings: (findings: readonly FieldCheckResult[]) => set({ ...get(), findings }),
  };
}

export type DraftStore = ReturnType<typeof createDraftStore>;

/** Reads one thing about a publish form, and redraws when it changes. `select` must not build a new object. */
export const usePublishDraft = <Selected>(
  { draft }: { draft: DraftStore },
  select: (state: DraftState) => Selected,
) => useSyncExternalStore(draft.subscribe, () => select(draft.state()));
