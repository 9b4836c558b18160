/*
 * Simulates journeys through expedition lands to keep their difficulty within bounds. A team
 * fights a land's battles one after another, carrying its wounds along, until it loses or none are
 * left. The share won is measured for five seeds, and the middle result must lie between the
 * limits of each case.
 */
import { expect, it } from 'vitest';
import { enumBattleType } from '#app/enum/battle-type';
import { ExpeditionGridEvent } from '#app/enum/expedition';
import { HeroId } from '#app/enum/hero-id';
import { armyOf, stageArmy } from '#sandbox/battle/armies';
import { fight } from '#sandbox/battle/battle';
import { type HpRatios, recordHpRatios, withHpRatios } from '#sandbox/battle/hp-ratios';
import { getRow } from '#sandbox/core/tables';
import { landOf } from './land';

const { huangYueying, zhaoYun, luBu, ganNing, zhangLiao } = HeroId;
const { monster, hospital } = ExpeditionGridEvent;

/** Returns a team of five heroes with this strength. */
function teamOf(strength: { level: number; star: number; caste: number }) {
  // The player id 1 is what the check for the winner relies on later.
  const army = armyOf([huangYueying, zhaoYun, luBu, ganNing, zhangLiao], { playerId: 1, ...strength });
  for (const [at, { hero }] of army.heroes.entries()) hero.monsterUniqueId = at + 1;
  return army;
}

/** Returns the share of a land's battles that a team wins in a row. Wounds remain, and springs are used when needed. */
function beaten(land: number, team: ReturnType<typeof teamOf>, seed: number): number {
  const all = landOf(land).events.map(({ event }) => event);
  // Weakest stage first, so the share tells how far up the land's strength a team gets.
  const battles = all
    .filter(({ model }) => model === monster)
    .map(({ refId }) => getRow('stageRef_41', getRow('epicNpcRef', refId).stageRefId, 'stageRefId'))
    .sort((one, other) => one.pow! - other.pow!);
  let springs = all.filter(({ model }) => model === hospital).length;
  let ratios: HpRatios = {};
  // The search stops at the first lost battle, so later ones aren't fought. Its callback must run
  // in order, because each fight depends on the wounds of the previous ones.
  const lost = battles.findIndex(stage => {
    // One hero below 40 % is enough to use up a spring, which clears the wounds of the whole team.
    if (springs && Object.values(ratios).some(life => life! < 0.4)) {
      ratios = {};
      springs--;
    }
    const report = fight({
      left: withHpRatios(team, ratios),
      right: stageArmy(stage),
      seed,
      fightType: enumBattleType.Epic,
    });
    recordHpRatios(report, ratios);
    return report.winPlayerId !== 1;
  });
  // The index of the first loss equals the number of wins: a loss at index 15 of 20 gives 0.75,
  // and no loss (-1) gives 1.
  return (lost < 0 ? battles.length : lost) / battles.length;
}

const begun = { level: 125, star: 9, caste: 5 };
const grown = { level: 165, star: 10, caste: 6 };

it.each([
  ['new players win most battles of the first land', 1, begun, 0.75, 1],
  ['new players win at most 60 % of the last land', 3, begun, 0, 0.6],
  ['two weeks later, they win most battles of the last land', 3, grown, 0.75, 1],
])('a journey is neither too easy nor too hard: %s', (_which, land, strength, least, most) => {
  // Sorting without a comparator compares text, which still puts 0.6 before 0.75 before 1.
  const shares = [1, 2, 3, 4, 5].map(seed => beaten(land, teamOf(strength), seed)).sort();
  // The median, so that one or two unusual seeds don't decide the test.
  const usual = shares[2];
  expect(usual).toBeGreaterThanOrEqual(least);
  expect(usual).toBeLessThanOrEqual(most);
});
