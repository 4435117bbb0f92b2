import { useRef } from 'react';
import { useOnFront } from '#/core/navigation/useOnFront';
import { LoginTool } from '#/core/session/LoginTool';

/** Resolves with whether it was answered. */
type Load = () => Promise<boolean>;

/** Each time the tab gains the focus it loads everything but this. */
const USER_RECORD = 'user';

/** Gives the function that runs a load of the tab. One that fails is owed until the tab or the app comes to the front. */
export function useOwedLoads() {
  const owed = useRef(new Map<string, Load>());

  async function run(name: string, load: Load) {
    owed.current.delete(name);
    if (!(await load())) owed.current.set(name, load);
  }

  useOnFront(async (returned) => {
    if (!(await LoginTool.getRefreshToken())) return;
    for (const [name, load] of [...owed.current]) {
      if (returned === 'app' || name === USER_RECORD) void run(name, load);
    }
  });

  return run;
}
