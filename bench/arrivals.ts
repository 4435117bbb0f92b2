import { median } from '#/bench/figures';
import type { Visit } from '#/bench/stage';

const ARRIVALS = 7;
/** Long enough to take in the scroll that follows a message by half a second. */
const REST_MS = 900;

/** The main thread's time for a message that arrives in the chat in front. `post` has to send this very text. */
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
