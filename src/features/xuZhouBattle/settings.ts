import { DI } from '#app/controller/di';

/** A setting of the valley. Screens load `xuzhouBattleConfigRef` first. */
// biome-ignore lint/suspicious/noExplicitAny: settings are of any kind
export const valleySetting = (key: string): any =>
  DI.Ref.RefMgrxuzhouBattleConfigRef.getRef('key', key)?.value;
