import { run } from '#/scripts/lib/tools';

/** Bundles the app into a folder. `WORKERS` caps the processes that it takes. */
export async function exportApp(
  folder: string,
  flags: string[],
  env: Record<string, string | undefined>,
  yielding = false,
) {
  const workers = process.env.WORKERS;
  const { ok, output } = await run(
    'expo',
    ['export', '--output-dir', folder, ...(workers ? ['--max-workers', workers] : []), ...flags],
    { env: { EXPO_OFFLINE: '1', EXPO_NO_DOTENV: '1', ...env }, yielding },
  );
  if (!ok) throw new Error(`${output}\nThe build failed.`);
}
