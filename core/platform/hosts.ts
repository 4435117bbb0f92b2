import { Platform } from 'react-native';

type SandboxHosts = typeof import('#/core/api/sandboxHosts');

// A `require` behind the literal flag, so that a production bundle leaves the sandbox's hosts out.
const sandbox: SandboxHosts | undefined =
  process.env.EXPO_PUBLIC_SANDBOX === '1' ? require('#/core/api/sandboxHosts') : undefined;

/** A phone and the development server are told where the sandbox is; the web export is served by it. */
const sandboxOrigin = () =>
  process.env.EXPO_PUBLIC_SANDBOX_ORIGIN || (Platform.OS === 'web' ? location.origin : undefined);

/** The address to really load. Apply this last, after every rule has seen the address as the service sent it. */
export function reachable(url: string): string {
  const origin = sandbox && sandboxOrigin();
  return origin ? sandbox.toLocalAddress(url, origin) : url;
}

/** The same for the addresses inside a piece of HTML. */
export function reachableHtml(html: string): string {
  const origin = sandbox && sandboxOrigin();
  return origin ? sandbox.toLocalAddresses(html, origin) : html;
}

/** Undoes `reachable`, for an address that a web view reports. */
export function canonical(url: string): string {
  const origin = sandbox && sandboxOrigin();
  return origin ? sandbox.toSandboxAddress(url, origin) : url;
}
