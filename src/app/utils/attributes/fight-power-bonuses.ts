import type { CmdMonsterVO } from '#app/generated/messages';
import type { RefRow, SettingKey, Settings } from '#app/ref/ref-rows';
import type { AttributeEffect } from '#app/ref/row-shapes';
import type { TableName } from '#app/ref/table-names';
import type { Int64 } from '#framework/proto/int64';
import type { MessageName, Messages } from '#framework/proto/messages';

/** Data access for bonuses. Client and stand-in server each implement it. */
export interface BonusSources {
  /** Returns the rows whose columns have these values. */
  rows<Name extends TableName>(
    table: Name,
    where: Readonly<Partial<Record<string & keyof RefRow<Name>, unknown>>>,
  ): readonly RefRow<Name>[];
  /** Returns a setting, or `undefined` if the table lacks it. */
  findSetting<Table extends keyof Settings, Key extends SettingKey<Table>>(
    table: Table,
    key: Key,
  ): Settings[Table][Key] | undefined;
  /** Returns a record of the hero's owner. Kinds with a single record need no id. */
  record<Name extends MessageName>(name: Name, id?: Int64): Messages[Name] | undefined;
  /** Returns all of the owner's records of a kind. */
  records<Name extends MessageName>(name: Name): readonly Messages[Name][];
}

/**
 * Default export of a feature's file `hero-bonus.ts`: returns the attributes that the feature adds to a hero, beside
 * his own, his equipment and his runes. The client uses it to preview changes, the stand-in server to calculate the
 * hero's power:
 *
 * ```ts
 * export default ((hero, { record, rows }) => {
 *   const tally = record('CmdCatillaVO', hero.catilla?.catillaId ?? 0);
 *   return tally ? (rows('catillaRef', { refId: tally.refId })[0]?.baseEffect ?? []) : [];
 * }) satisfies HeroBonus;
 * ```
 *
 * It must only read data through `sources`. The feature's model lists the tables in `tables`, so that they are loaded
 * in time.
 */
export type HeroBonus = (hero: CmdMonsterVO, sources: BonusSources) => readonly AttributeEffect[];

const files = import.meta.glob<HeroBonus>(
  ['../../game/**/hero-bonus.ts', '../../../features/*/hero-bonus.ts'],
  {
    eager: true,
    import: 'default',
  },
);

/** Returns all attributes that features add to a hero. */
export function bonusesOf(hero: CmdMonsterVO, sources: BonusSources): AttributeEffect[] {
  return Object.values(files).flatMap(bonus => bonus(hero, sources));
}
