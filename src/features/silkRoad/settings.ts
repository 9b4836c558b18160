import { DI } from '#app/controller/di';

/** A setting of the silk road. Screens load `silkConfigRef` first. */
// biome-ignore lint/suspicious/noExplicitAny: settings are of any kind
export function silkSetting(key: string): any {
  return DI.Ref.RefMgrsilkConfigRef.getRef('key', key)?.value;
}
