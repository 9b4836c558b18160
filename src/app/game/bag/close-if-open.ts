import type { AnyProxy } from '#framework/ui/ui-base-proxy';
import type { Placeholder } from '../../controller/placeholder';

/** Closes a screen that may be open. One that is not built yet never is. */
export function closeIfOpen(proxy: Pick<AnyProxy, 'isLoad' | 'unload'> | Placeholder): void {
  if (proxy.isLoad === true) proxy.unload();
}
