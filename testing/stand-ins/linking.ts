import { beforeEveryTest, testSpy } from './state';

type Listener = (event: { url: string }) => void;

const listeners = new Set<Listener>();
beforeEveryTest(() => listeners.clear());

export function deliverLink(url: string) {
  for (const listener of [...listeners]) listener({ url });
}

export default {
  openURL: testSpy(async (_url: string) => true),
  openSettings: testSpy(async () => {}),
  sendIntent: testSpy(async () => {}),
  getInitialURL: testSpy(async (): Promise<string | null> => null),
  addEventListener: testSpy((_event: 'url', listener: Listener) => {
    listeners.add(listener);
    return { remove: () => listeners.delete(listener) };
  }),
};
