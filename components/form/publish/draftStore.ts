import { useSyncExternalStore } from 'react';
import type { AttrFieldValue, FieldCheckResult } from '#/core/forms/values';
import { createStore } from '#/core/hooks/createStore';
import { EMPTY_DRAFT, type PublishDraft } from '#/core/publish/draft';
import { isAt, ROW_OF, type RowAddress, Section } from '#/core/publish/rows';

/** For any part of the draft. Most can have no finding. */
const rowOf: Partial<Record<keyof PublishDraft, RowAddress>> = ROW_OF;

export interface DraftState {
  draft: PublishDraft;
  /** The account's rows show theirs from that form's own store. */
  findings: readonly FieldCheckResult[];
  /** Whether the draft has what the form starts with. Before that only the agreement can be ticked. */
  isStarted: boolean;
}

/**
 * What has been entered into one publish form. It lives outside React, so that a keystroke redraws the row that
 * listens to that value and leaves the screen alone.
 */
export function createDraftStore() {
  // As with the store of the account's form, nothing but the form may hold on to it.
  const { get, set, subscribe } = createStore<DraftState>(
    { draft: EMPTY_DRAFT, findings: [], isStarted: false },
    { outlivesUser: true },
  );

  return {
    state: get,
    subscribe,
    /** For handlers. While drawing, read through `usePublishDraft`. */
    get: () => get().draft,
    start: (draft: PublishDraft) =>
      set({ draft: { ...draft, agreed: get().draft.agreed }, findings: [], isStarted: true }),

    /**
     * Enters values, and takes the findings of the rows that they change away. Editing can end after the check that the
     * press caused, and then enters what was there before.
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
    /** Replaces the findings; an empty list clears them. */
    showFindings: (findings: readonly FieldCheckResult[]) => set({ ...get(), findings }),
  };
}

export type DraftStore = ReturnType<typeof createDraftStore>;

/** Follows one thing about a publish form. `select` must not build a new object. */
export const usePublishDraft = <Selected>(
  { draft }: { draft: DraftStore },
  select: (state: DraftState) => Selected,
) => useSyncExternalStore(draft.subscribe, () => select(draft.state()));
