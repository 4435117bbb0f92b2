/** A phone has one copy of the app, and nobody else writes to its storage. */
export const hasOtherTabs: boolean = false;

export const onStoredElsewhere = (_listener: (key: string, value: string | null) => void) => {};

export const reloadTab = async () => {};

export const unlessReloading = (): Promise<never> | undefined => undefined;

export const oneTabAtATime = <Result>(_name: string, work: () => Promise<Result>): Promise<Result> => work();
