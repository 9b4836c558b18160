/*
 * Compares a player's current progress with the conditions of a table row.
 */
import { PLAYER_RES } from '#app/enum/goods';
import type { Condition } from '#app/ref/row-shapes';
import type { Player } from '#sandbox/core/player';
import { totalStars } from '#sandbox/tower/stars';
import { climbTower, passedFloors } from '#sandbox/tower/tower';

/**
 * Types without an entry count as 0 in `meetsAll`, so any positive requirement of such a type
 * fails.
 */
const progress: { [Type in Condition['type']]?: (player: Player, condition: Condition) => number } = {
  res: ({ role }, { subType }) => (subType === PLAYER_RES.VIP_LEVEL ? role.vipLevel : role.level),
  // The 0 covers players without heroes, for whom `Math.max` would return `-Infinity`.
  monsterLevel: ({ records }) => Math.max(0, ...records.CmdMonsterVO.all().map(({ level }) => level)),
  firstPassMainStage: ({ records }) => records.CmdMainStageVO.get().currentStageId,
  climbTower: player => passedFloors(player, climbTower),
  trialTowerStar: player => totalStars(player),
};

/** Returns whether the player meets all conditions. */
export function meetsAll(player: Player, conditions: readonly Condition[]): boolean {
  const reached = (condition: Condition) => progress[condition.type]?.(player, condition) ?? 0;
  // An empty list of conditions is met.
  return conditions.every(condition => reached(condition) >= condition.value);
}
