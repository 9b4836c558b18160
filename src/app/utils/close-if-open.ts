import type { Placeholder } from '#app/controller/placeholder';
import type { AnyProxy } from '#framework/ui/ui-base-proxy';

type Closable = Pick<AnyProxy, 'isLoad' | 'unload'> | Placeholder;

/** Whether a screen is open. One that is not built yet never is. */
export function isOpen(proxy: Closable): boolean {
  return proxy.isLoad === true;
}

/** Closes a screen that may be open. */
export function closeIfOpen(proxy: Closable): void {
  if (isOpen(proxy)) proxy.unload();
}
