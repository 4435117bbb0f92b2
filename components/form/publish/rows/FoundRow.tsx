import type { ReactNode } from 'react';
import { type DraftStore, usePublishDraft } from '#/components/form/publish/draftStore';
import { Revealed } from '#/components/layout/RevealScroll';
import type { FieldCheckResult } from '#/core/forms/values';
import { isAt, type RowAddress } from '#/core/publish/rows';

interface FoundRowProps {
  form: { draft: DraftStore };
  at: RowAddress;
  children: (checkResult: FieldCheckResult | undefined) => ReactNode;
}

/** A row that scrolls into view when a check finds something in it. Its `children` show the finding. */
export function FoundRow({ form, at, children }: FoundRowProps) {
  const finding = usePublishDraft(form, ({ findings }) => findings.find((each) => isAt(at, each)));
  return <Revealed by={finding}>{children(finding)}</Revealed>;
}
