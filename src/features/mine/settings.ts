import { DI } from '#app/controller/di';

/** A setting of the mine. Screens load `mineConfigRef` first. */
// biome-ignore lint/suspicious/noExplicitAny: settings are of any kind
export const mineSetting = (key: string): any => DI.Ref.RefMgrmineConfigRef.getRef('key', key)?.value;
