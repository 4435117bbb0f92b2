export enum Verdict {
  None,
  Yes,
  No,
}

/**
 * Whether a result of the account check means yes, no or neither. Only its first word counts, and only if text follows.
 */
export function getSafeVerifyType(text: string) {
  if (/^(已|可|允许)./su.test(text)) return Verdict.Yes;
  return /^(未|没有|不)./su.test(text) ? Verdict.No : Verdict.None;
}
