/** Only the web build has pages to show in place of the vendors' own. */
export const posesWithMobileData = () => false;

export const askStandInPage = async <Answer>(_host: string): Promise<Answer | undefined> => undefined;
