import type { CmdMonsterVO } from '#app/generated/messages';
import type { RefRow, SettingKey, Settings } from '#app/ref/ref-rows';
import type { AttributeEffect } from '#app/ref/row-shapes';
import type { TableName } from '#app/ref/table-names';
import type { Int64 } from '#framework/proto/int64';
import type { MessageName, Messages } from '#framework/proto/messages';

/** Where bonuses look things up. Client and stand-in server each bring their own way to tables and records. */
export interface BonusSources {
  /** The rows that have these values. */
  rows<Name extends TableName>(
    table: Name,
    where: Readonly<Partial<Record<string & keyof RefRow<Name>, unknown>>>,
  ): readonly RefRow<Name>[];
  /** What a table of settings says under a key; nothing where it lacks that. */
  findSetting<Table extends keyof Settings, Key extends SettingKey<Table>>(
    table: Table,
    key: Key,
  ): Settings[Table][Key] | undefined;
  /** A record of the player whose hero it is. One that is the only of its kind has no id. */
  record<Name extends MessageName>(name: Name, id?: Int64): Messages[Name] | undefined;
  /** All that he has of them. */
  records<Name extends MessageName>(name: Name): readonly Messages[Name][];
}

/**
 * What the file `hero-bonus.ts` of a feature exports: the attributes that a hero has from it, beside his own, his
 * equipment and his runes. Both the client, which says what a change would bring, and the stand-in server, which says
 * how strong he is, count with it:
 *
 * ```ts
 * export default ((hero, { record, rows }) => {
 *   const tally = record('CmdCatillaVO', hero.catilla?.catillaId ?? 0);
 *   return tally ? (rows('catillaRef', { refId: tally.refId })[0]?.baseEffect ?? []) : [];
 * }) satisfies HeroBonus;
 * ```
 *
 * It reads nothing but what it is given, and the feature's model loads its tables before play begins.
 */
export type HeroBonus = (hero: CmdMonsterVO, sources: BonusSources) => readonly AttributeEffect[];

const files = import.meta.glob<HeroBonus>(
  ['../../game/**/hero-bonus.ts', '../../../features/*/hero-bonus.ts'],
  {
    eager: true,
    import: 'default',
  },
);

/** All attributes that features give a hero. */
export function bonusesOf(hero: CmdMonsterVO, sources: BonusSources): AttributeEffect[] {
  return Object.values(files).flatMap(bonus => bonus(hero, sources));
}
