import { DI } from '#app/controller/di';
import type { SettingRow } from '#app/ref/row-shapes';

/** A setting of the valley. Screens load `xuzhouBattleConfigRef` first. */
export const valleySetting = (key: string): SettingRow['value'] =>
  DI.Ref.RefMgrxuzhouBattleConfigRef.getRef('key', key)?.value;
