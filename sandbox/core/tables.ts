import type { RefRow, SettingKey, Settings } from '#app/ref/ref-rows';
import { RowIndex } from '#app/ref/row-index';
import type { TableName } from '#app/ref/table-names';
import { table } from '../../tools/ref/tables';
import { refuse } from './refusal';

const indexes = new Map<TableName, RowIndex<object>>();

/**
 * Returns an index of a reference table's rows:
 *
 * ```ts
 * rows('monsterStarRef').where('monsterRefId', hero.monsterRefId)?.where('star', hero.star + 1)?.rows[0]
 * ```
 */
export function rows<Name extends TableName>(name: Name): RowIndex<RefRow<Name> & object> {
  let index = indexes.get(name);
  if (!index) {
    index = new RowIndex<object>([...table(name)]);
    indexes.set(name, index);
  }
  return index as RowIndex<RefRow<Name> & object>;
}

/** Returns the first row with this id, or `undefined`. */
export function findRow<Name extends TableName>(
  name: Name,
  id: number | string,
  column = 'refId',
): RefRow<Name> | undefined {
  return rows(name).where(column, id)?.rows[0];
}

/** Returns the first row with this id. Refuses the request if there is none, since clients may send any id. */
export function getRow<Name extends TableName>(
  name: Name,
  id: number | string,
  column = 'refId',
): RefRow<Name> {
  return findRow(name, id, column) ?? refuse('配置不存在');
}

/** Returns a value from a settings table. */
export const settingOf = <Name extends keyof Settings, Key extends SettingKey<Name>>(
  name: Name,
  key: Key,
): Settings[Name][Key] => getRow(name, key, 'key').value as Settings[Name][Key];

/** Returns a getter for one settings table: `settingsOf('mineConfigRef')('energyInit')`. */
export const settingsOf =
  <Name extends keyof Settings>(name: Name) =>
  <Key extends SettingKey<Name>>(key: Key): Settings[Name][Key] =>
    settingOf(name, key);
