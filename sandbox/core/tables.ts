import type { RefRow, SettingKey, Settings } from '#app/ref/ref-rows';
import { RowIndex } from '#app/ref/row-index';
import type { TableName } from '#app/ref/table-names';
import { table } from '../../tools/ref/tables';
import { refuse } from './refusal';

const indexes = new Map<TableName, RowIndex<object>>();

/**
 * The rows of a reference table, ready to be searched:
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

/** The first row with that id, or nothing. */
export function findRow<Name extends TableName>(
  name: Name,
  id: number | string,
  column = 'refId',
): RefRow<Name> | undefined {
  return rows(name).where(column, id)?.rows[0];
}

/** The first row with that id. The request is refused when there is none: clients may send any id. */
export function getRow<Name extends TableName>(
  name: Name,
  id: number | string,
  column = 'refId',
): RefRow<Name> {
  return findRow(name, id, column) ?? refuse('配置不存在');
}

/** What a table of settings says under a key. */
export const settingOf = <Name extends keyof Settings, Key extends SettingKey<Name>>(
  name: Name,
  key: Key,
): Settings[Name][Key] => getRow(name, key, 'key').value as Settings[Name][Key];

/** Asks one table of settings: `settingsOf('mineConfigRef')('energyInit')`. */
export const settingsOf =
  <Name extends keyof Settings>(name: Name) =>
  <Key extends SettingKey<Name>>(key: Key): Settings[Name][Key] =>
    settingOf(name, key);
