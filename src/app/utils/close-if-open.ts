/*
 * Unloads a proxy that is loaded and leaves any other untouched.
 */
import type { AnyProxy } from '#framework/ui/ui-base-proxy';

export function closeIfOpen(proxy: Pick<AnyProxy, 'isLoad' | 'unload'>): void {
  if (proxy.isLoad) proxy.unload();
}
