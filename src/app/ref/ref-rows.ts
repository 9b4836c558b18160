import type { SettingRow } from './row-shapes';
import type { TableName } from './table-names';

/**
 * The columns of each table. The files in `rows/` add them, each those of its feature's tables. The name of a new table
 * goes into `table-names.ts`, too.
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
 * To a table of another feature it adds columns, if that exports their interface:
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

/** A row of a table whose columns nobody has named yet. */
export type OpenRow = Record<string, unknown>;

/**
 * What each table of settings says under its keys. The files in `rows/` add theirs.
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

/** A row of a table of settings with its own value. */
export type SettingRowOf<Values extends object> = {
  [Key in keyof Values]: { key: Key; value: Values[Key] };
}[keyof Values];

export type SettingKey<Table extends keyof Settings> = keyof Settings[Table] & string;

/** The steps of one section of the guide. They are no tables of their own: the sections load them. */
type GuideStepTable = `guideStep_${number}`;

/**
 * Tables with their rows: what a file in `ref/` gives. A table may be spread over files, one for each feature.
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
 * Columns for rows that stand in other files, found by their ids: what a file in `ref/` may give, too.
 *
 * ```ts
 * export const columns = { monsterRef: [{ refId: 800101, badge: 1700001 }] } satisfies Columns;
 * ```
 */
export type Columns = { [Name in TableName]?: Partial<RefRow<Name>>[] };
