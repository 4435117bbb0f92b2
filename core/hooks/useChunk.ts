import { useEffect, useState } from 'react';
import { crashReporter } from '#/core/platform/crashReporter';

interface Chunk<Module> {
  load(): Promise<Module>;
  loaded?: Module;
}

/** Names a heavy module that the web build fetches on first use: `chunk(() => import('./parseHtml'))`. */
export const chunk = <Module>(load: () => Promise<Module>): Chunk<Module> => ({ load });

async function fetchChunk<Module>(wanted: Chunk<Module>) {
  wanted.loaded = await wanted.load();
  return wanted.loaded;
}

/**
 * Returns the module once it has loaded. `React.lazy` would take the screen down with a failed download, and remember
 * the failure forever. Here the failure is reported, and `retry` or the next mount loads again.
 */
export function useChunk<Module>(wanted: Chunk<Module>) {
  const [module, setModule] = useState(wanted.loaded);
  const [hasFailed, setHasFailed] = useState(false);

  useEffect(() => {
    if (module || hasFailed) return;
    fetchChunk(wanted).then(setModule, (error) => {
      crashReporter.captureException(error);
      setHasFailed(true);
    });
  }, [wanted, module, hasFailed]);

  return { module, hasFailed, retry: () => setHasFailed(false) };
}
