/** A browser sends its own and does not let a page set it. */
export const userAgentHeader: Record<string, string> = {};
