import type { TableName } from './table-names';

/**
 * The columns of each table. The files in `rows/` add them, one file for each family of tables:
 *
 * ```ts
 * declare module '#app/ref-rows' {
 *   interface RefRows {
 *     badgeRef: BadgeRow;
 *   }
 * }
 * ```
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
export interface RefRows {}

/** A row of a table whose columns nobody has named yet. */
export type OpenRow = Record<string, unknown>;

export type RefRow<Name extends string> = Name extends keyof RefRows ? RefRows[Name] : OpenRow;

/** The steps of one section of the guide. They are no tables of their own: the sections load them. */
export type GuideStepTable = `guideStep_${number}`;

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
export type Tables = { [Name in TableName | GuideStepTable]?: RefRow<Name>[] };
