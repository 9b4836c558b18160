import { DI } from '#app/controller/di';
import type { SettingKey, Settings } from './ref-rows';
import type { SettingRow } from './row-shapes';

/**
 * Returns a function that reads the settings of a table. The table must be loaded when that function is called. For
 * settings that a server may lack, use `DI.Ref.findSetting`.
 *
 * ```ts
 * const mineSetting = settingsOf('mineConfigRef');
 * const energy = mineSetting('energyInit');
 * ```
 */
export const settingsOf =
  <Table extends keyof Settings>(table: Table) =>
  <Key extends SettingKey<Table>>(key: Key): Settings[Table][Key] =>
    DI.Ref.setting(table, key);

/**
 * Converts the settings table that an event sends along into an object. The event declares their types:
 *
 * ```ts
 * const { reductions = [] } = settingsIn<{ reductions: Reduction[] }>(rows);
 * ```
 */
export const settingsIn = <Values extends object>(rows: readonly SettingRow[] = []): Partial<Values> =>
  Object.fromEntries(rows.map(({ key, value }) => [key, value])) as Partial<Values>;
