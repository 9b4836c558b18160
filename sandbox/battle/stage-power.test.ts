/*
 * Compares the recommended power for soldiers of a given growth with the power that a team needs
 * in simulated battles. One fixed team is raised ten levels at a time, and the first level that
 * wins sets the needed power.
 */
import { expect, it } from 'vitest';
import { enumBattleType } from '#app/enum/battle-type';
import { HeroId } from '#app/enum/hero-id';
import { powerAgainst, troop } from '#ref/shared/troops';
import { armyOf, stageArmy } from './armies';
import type { Army } from './army';
import { fight } from './battle';

const { huangYueying, zhaoYun, luBu, ganNing, zhangLiao } = HeroId;

const team = [huangYueying, zhaoYun, luBu, ganNing, zhangLiao];

/** Returns the team with the stars and ranks that players usually have at this level. */
const grownTo = (level: number): Army =>
  armyOf(team, { playerId: 1, level, star: 5 + Math.floor(level / 40), caste: Math.floor(level / 20) });

const powerOf = ({ heroes }: Army): number =>
  heroes.reduce((sum, { hero }) => sum + hero.configInfo!.monsterPower, 0);

/** Returns the power of the weakest team that wins most battles. */
function powerNeeded(growth: number): number {
  const wins = (left: Army, seed: number) => {
    const right = stageArmy({ enemy: troop({ army: '黄巾', growth, turn: seed }) } as never);
    return fight({ left, right, seed, fightType: enumBattleType.stage }).winPlayerId === 1;
  };
  for (let level = 10; ; level += 10) {
    const left = grownTo(level);
    // Two wins with the seeds 1, 2 and 3 are enough, so one lucky battle doesn't end the search.
    if ([1, 2, 3].filter(seed => wins(left, seed)).length > 1) return powerOf(left);
  }
}

it.each([20, 100, 200])('about the power that is recommended wins against soldiers of growth %i', growth => {
  const share = powerAgainst(growth) / powerNeeded(growth);
  // The bounds are reciprocal: for a needed power of 3000, the recommendation must lie between
  // 2000 and 4500.
  expect(share).toBeGreaterThan(2 / 3);
  expect(share).toBeLessThan(3 / 2);
});
