import { DI } from '#app/controller/di';
import type { SettingRow } from '#app/ref/row-shapes';

/** A setting of the mine. Screens load `mineConfigRef` first. */
export const mineSetting = (key: string): SettingRow['value'] =>
  DI.Ref.RefMgrmineConfigRef.getRef('key', key)?.value;
