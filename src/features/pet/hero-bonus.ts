/*
 * Sums the beasts' levels, refinings and souls and the illusions' levels, using only the records
 * and rows that are passed in. The hero itself plays no part. Without an activated beasts' record
 * the result is empty, even if illusions are active.
 */
import { CmdMagicCubeStatus } from '#app/generated/enums';
import { sumsOf } from '#app/utils/attributes/attribute-sums';
import type { HeroBonus } from '#app/utils/attributes/fight-power-bonuses';
import { growthWithin } from './growth-within';

/** Attributes that every hero gains from the beasts' growth and from activated illusions. */
export default ((_hero, { record, rows }) => {
  const { activated } = CmdMagicCubeStatus;
  const beasts = record('CmdMagicCubePlayerInfoVO');
  if (beasts?.active !== activated) return [];
  const { level, currExp, refineLevel, soulLevel } = beasts;
  const levels = rows('magicCubeLevelRef', {}).filter(row => row.level <= level);
  const refinings = rows('magicCubeRefineRef', {}).filter(row => row.level <= refineLevel);
  // Strictly below, unlike the two filters above: `soulLevel` 3 counts rows up to 2, while
  // `refineLevel` 3 includes row 3.
  const souls = rows('magicCubeSoulRef', {}).filter(row => row.level < soulLevel);
  const illusions = rows('magicCubeIllusionRef', {}).flatMap(({ refId }) => {
    const illusion = record('CmdMagicCubeIllusionVO', refId);
    // An illusion without a record adds nothing either.
    if (illusion?.status !== activated) return [];
    return rows('magicCubeIllusionLevelRef', { id: refId }).filter(row => row.level <= illusion.level);
  });
  return sumsOf([
    ...levels.flatMap(({ basicEffect }) => basicEffect),
    ...growthWithin(levels.at(-1), currExp),
    ...refinings.flatMap(({ refineEffect }) => refineEffect),
    ...souls.flatMap(({ effect }) => effect),
    ...illusions.flatMap(({ basicEffect }) => basicEffect),
  ]);
}) satisfies HeroBonus;
