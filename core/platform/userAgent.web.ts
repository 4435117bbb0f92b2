/** A browser sends its own user agent, and does not let a page set it. */
export const userAgentHeader: Record<string, string> = {};
