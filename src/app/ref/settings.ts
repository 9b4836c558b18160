import { DI } from '#app/controller/di';
import type { SettingKey, Settings } from './ref-rows';
import type { SettingRow } from './row-shapes';

/**
 * What one table of settings says. It has to be loaded by the time of the question. `DI.Ref.findSetting` asks for what
 * a server's table may lack.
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
 * The settings among the tables that an event brings along. Only the event knows what they are:
 *
 * ```ts
 * const { reductions = [] } = settingsIn<{ reductions: Reduction[] }>(rows);
 * ```
 */
export const settingsIn = <Values extends object>(rows: readonly SettingRow[] = []): Partial<Values> =>
  Object.fromEntries(rows.map(({ key, value }) => [key, value])) as Partial<Values>;
