/*
 * Finds the saint by the number of the hero's camp, falling back to the camp in the monster's row,
 * and joins the bonuses of prayer and sublimation; without a saint the list is empty.
 */
import type { HeroBonus } from '#app/utils/attributes/fight-power-bonuses';
import { prayerBonuses, sublimationBonuses } from './saint-effects';

/** Attributes from the saint of the hero's camp. */
export default (({ camp, monsterRefId }, { record, rows }) => {
  const ownCamp = camp || rows('monsterRef', { refId: monsterRefId })[0]?.camp;
  const saint = ownCamp ? record('CmdSaintInfoVO', ownCamp) : undefined;
  return saint ? [...prayerBonuses(saint, rows), ...sublimationBonuses(saint, rows)] : [];
}) satisfies HeroBonus;
