import type { SettingRow } from './row-shapes';
import type { TableName } from './table-names';

/**
 * Row types of all tables. Each file in `rows/` adds the tables of its feature. Add the name of a new table to
 * `table-names.ts`, too.
 *
 * ```ts
 * // rows/hero-badge.ts
 * declare module '../ref-rows' {
 *   interface RefRows {
 *     badgeRef: GoodsRow;
 *   }
 * }
 * ```
 *
 * A file can also add columns to another feature's table, if that exports the row's interface:
 *
 * ```ts
 * // rows/hero-badge.ts
 * declare module './hero' {
 *   interface HeroRow {
 *     badge?: number;
 *   }
 * }
 *
 * export const rules: TableRules = { monsterRef: { refersTo: { badge: 'badgeRef' } } };
 * ```
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
export interface RefRows {}

/** Row of a table without declared columns. */
export type OpenRow = Record<string, unknown>;

/**
 * Types of the settings in each settings table, by key. The files in `rows/` add theirs.
 *
 * ```ts
 * interface Settings {
 *   friendConfigRef: { friendMax: number; giftPoints: number };
 * }
 * ```
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
export interface Settings {}

export type RefRow<Name extends string> = Name extends keyof Settings
  ? SettingRow
  : Name extends keyof RefRows
    ? RefRows[Name]
    : OpenRow;

/** Row of a settings table, with the type that belongs to its key. */
export type SettingRowOf<Values extends object> = {
  [Key in keyof Values]: { key: Key; value: Values[Key] };
}[keyof Values];

export type SettingKey<Table extends keyof Settings> = keyof Settings[Table] & string;

/** Steps of a guide section. `guideSectionRef` loads these tables, so they have no accessors. */
type GuideStepTable = `guideStep_${number}`;

/**
 * Default export of a file in `ref/`: tables with their rows. Several files can contribute rows to one table.
 *
 * ```ts
 * export default {
 *   itemRef_2: [item(200330, '精炼石', 4, '精炼装备所用。')],
 *   equipRefineConfigRef: [{ key: 'unlockEquipmentStar', value: 5 }],
 * } satisfies Tables;
 * ```
 */
export type Tables = {
  [Name in TableName | GuideStepTable]?: Name extends keyof Settings
    ? SettingRowOf<Settings[Name]>[]
    : RefRow<Name>[];
};

/**
 * Optional export of a file in `ref/`: additional columns for rows of other files, matched by id.
 *
 * ```ts
 * export const columns = { monsterRef: [{ refId: 800101, badge: 1700001 }] } satisfies Columns;
 * ```
 */
export type Columns = { [Name in TableName]?: Partial<RefRow<Name>>[] };
