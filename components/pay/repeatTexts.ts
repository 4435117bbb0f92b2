/** What a press asks when the last one got no answer. `list` shows what has been submitted. */
export const repeatTexts = (what: string, list: string) => ({
  title: `${what}可能已经提交`,
  message: `上次提交没有收到结果，重新提交可能会产生重复的${what}。请先在${list}中确认。`,
  instead: `查看${what}`,
  again: '重新提交',
});

/** What a press asks while the last one's is still unpaid. */
export const unpaidTexts = (what: string) => ({
  title: `您有一笔未支付的${what}`,
  message: `刚才提交的${what}还未支付，重新提交会产生新的${what}。`,
  instead: '去支付',
  again: '重新提交',
});
