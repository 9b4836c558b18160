import type { AnyProxy } from '#framework/ui/ui-base-proxy';

/** Closes a screen that may be open. */
export function closeIfOpen(proxy: Pick<AnyProxy, 'isLoad' | 'unload'>): void {
  if (proxy.isLoad) proxy.unload();
}
