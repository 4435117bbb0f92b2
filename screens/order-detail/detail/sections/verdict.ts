export enum Verdict {
  None,
  Yes,
  No,
}

/** Reads a finding of the account check by its first word, which must be followed by something. */
export function getSafeVerifyType(text: string) {
  if (/^(已|可|允许)./su.test(text)) return Verdict.Yes;
  return /^(未|没有|不)./su.test(text) ? Verdict.No : Verdict.None;
}
