/*
 * Sets the rules for battles in towers, one set per tower, looked up by its `fightType`. `check`
 * judges the floor and the team, `reward` decides the loot, and `ended` records a victory.
 * `reward` compares the floor with the progress that `ended` advances, so it has to be worked out
 * before `ended` for a first victory to pay.
 */
import type { BattleKind, BattleKinds } from '#sandbox/battle/battle-kinds';
import { extension, isWon } from '#sandbox/battle/challenge';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { findRow } from '#sandbox/core/tables';
import { earnStars, starsOf } from './stars';
import { checkFloor, passedFloors, passFloor, type Tower, towers, trialTower } from './tower';
import { recordVictory } from './victories';

const battleIn = (tower: Tower): BattleKind => ({
  team: tower.team,

  check(player, { stageRefId }) {
    checkFloor(player, tower, floorOf(tower, stageRefId));
    if (tower.camp) checkCamp(player, tower);
  },

  /** Floors are rewarded only the first time. Repeated battles are for records and stars. */
  reward: (player, { stageRefId, firstReward = [], reward = [] }) =>
    floorOf(tower, stageRefId).floor > passedFloors(player, tower) ? [...firstReward, ...reward] : [],

  extend:
    tower === trialTower
      ? report => extension('CmdBattleExtendTrialTower', { star: starsOf(report) })
      : undefined,

  // A defeat leaves progress, records and stars as they were.
  ended(player, report) {
    if (!isWon(player, report)) return;
    const { floor } = floorOf(tower, report.stageRefId);
    passFloor(player, tower, floor);
    recordVictory(player, report);
    if (tower === trialTower) earnStars(player, floor, starsOf(report));
  },
});

export const battles: BattleKinds = Object.fromEntries(
  towers.map(tower => [tower.fightType, battleIn(tower)]),
);

function floorOf({ floors }: Tower, stageRefId: number) {
  return floors.find(floor => floor.stageRefId === stageRefId) ?? refuse('楼层不存在');
}

function checkCamp({ records }: Player, { team, camp }: Tower): void {
  const { monsters, relief } = records.CmdFormationVO.get(team);
  const places = relief?.monster ? [...monsters, relief.monster] : monsters;
  // An id that matches no hero doesn't count against the team. The monster in `relief` must be of
  // the camp too, if there is one.
  const isOfCamp = places.every(({ monsterUniqueId }) => {
    const hero = records.CmdMonsterVO.find(monsterUniqueId);
    return !hero || findRow('monsterRef', hero.monsterRefId)?.camp === camp;
  });
  if (!isOfCamp) refuse('仅限本阵营武将上阵');
}
