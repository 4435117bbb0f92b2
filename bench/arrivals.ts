import { median } from '#/bench/figures';
import type { Visit } from '#/bench/stage';

const ARRIVALS = 7;
/** Long enough to include the scroll that follows half a second after a message. */
const REST_MS = 900;

/** The main thread's time for a message that arrives in the chat in front. `post` must send its text unchanged. */
export async function timeArrivals({ app, page, meters }: Visit, post: (text: string) => unknown) {
  await app.settle();
  await page.waitForTimeout(REST_MS);

  const times = [];
  for (let count = 1; count <= ARRIVALS; count++) {
    const text = `第 ${count} 条新消息`;
    times.push(
      await meters.busyTime(async () => {
        await post(text);
        await page.waitForTimeout(REST_MS);
      }),
    );
    if (!(await app.text(text).isVisible())) throw new Error(`"${text}" was not drawn.`);
  }
  return median(times);
}
