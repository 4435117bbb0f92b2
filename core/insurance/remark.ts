/** Removes the paragraphs' margins and the spans' colours, so that the remark fits its plan's card. */
export const plainRemark = (remark: string) =>
  remark.replace(/<\/?span\b[^>]*>/gi, '').replace(/<p\b([^>]*)>/gi, (_tag, attributes: string) => {
    const margins = 'margin-top:0;margin-bottom:0';
    const styled = attributes.replace(/(\sstyle\s*=\s*)(["'])(.*?);?\2/i, `$1$2$3;${margins}$2`);
    return styled === attributes ? `<p${attributes} style="${margins}">` : `<p${styled}>`;
  });
