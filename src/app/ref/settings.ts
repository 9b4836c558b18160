import { DI } from '#app/controller/di';
import type { Setting, SettingKey, SettingTable } from './ref-rows';

/**
 * What one table of settings says. It has to be loaded by the time of the question.
 *
 * ```ts
 * const mineSetting = settingsOf('mineConfigRef');
 * const energy = mineSetting('energyInit') ?? 0;
 * ```
 */
export const settingsOf =
  <Name extends SettingTable>(table: Name) =>
  <Key extends SettingKey<Name>>(key: Key): Setting<Name, Key> | undefined =>
    DI.Ref.setting(table, key);
