import { NativeModules } from 'react-native';

type NativeModule = Record<string, ((...args: unknown[]) => unknown) | undefined>;

/** Calls into a native module that the build may lack. A missing module or method returns the fallback. */
export function nativeModule(...names: string[]) {
  const find = (): NativeModule | undefined => names.map((name) => NativeModules[name]).find(Boolean);

  return {
    isAvailable: () => find() !== undefined,

    /** A method whose answer is not read. */
    send:
      (method: string) =>
      (...args: unknown[]) => {
        Promise.resolve(find()?.[method]?.(...args)).catch(() => {});
      },

    /** A method that returns a promise. A rejection returns the fallback, too. */
    ask:
      <Answer>(method: string, fallback: Answer) =>
      async (...args: unknown[]) => {
        try {
          return ((await find()?.[method]?.(...args)) as Answer | undefined) ?? fallback;
        } catch {
          return fallback;
        }
      },

    /** A method whose last argument is a callback. Resolves with all that the callback got. */
    askByCallback: <Answer extends unknown[]>(method: string, args: unknown[], fallback: Answer) =>
      new Promise<Answer>((resolve) => {
        const module = find();
        if (module?.[method]) module[method](...args, (...answer: Answer) => resolve(answer));
        else resolve(fallback);
      }),
  };
}
