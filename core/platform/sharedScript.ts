/** A phone has the whole app in one bundle. */
export const loadSharedScriptLate = () => {};
