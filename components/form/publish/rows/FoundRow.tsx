import type { ReactNode } from 'react';
import { type DraftStore, usePublishDraft } from '#/components/form/publish/draftStore';
import { Revealed } from '#/components/layout/RevealScroll';
import type { FieldCheckResult } from '#/core/forms/values';
import type { Section } from '#/core/publish/rows';

interface FoundRowProps {
  form: { draft: DraftStore };
  section: Section;
  row: number;
  children: (checkResult: FieldCheckResult | undefined) => ReactNode;
}

/** A row that shows what a check has found in it, and then comes into view. */
export function FoundRow({ form, section, row, children }: FoundRowProps) {
  const finding = usePublishDraft(form, ({ findings }) =>
    findings.find((each) => each.section === section && each.row === row),
  );
  return <Revealed by={finding}>{children(finding)}</Revealed>;
}
