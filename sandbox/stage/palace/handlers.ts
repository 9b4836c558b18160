/*
 * Runs a trial whose floors are won one after another and can then be swept for goods a limited
 * number of times a day. One number per player, the floors passed, decides which floor may be
 * fought, which ones can be swept, the shop level, the lock on the pass and the ranking of real
 * players. A victory raises it, while sweeps use a separate daily count. Floors are addressed by
 * their position in the table, so its order is the order of play.
 */
import { enumBattleType } from '#app/enum/battle-type';
import { eCommonTrialStageStatus, PlayType, TaskType } from '#app/enum/campaign';
import { heroFormationType } from '#app/enum/formation';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { CmdRedPointType } from '#app/generated/enums';
import type { BattleKinds } from '#sandbox/battle/battle-kinds';
import { dailyState, playerState } from '#sandbox/core/feature-state';
import { isFunctionOpen } from '#sandbox/core/open-functions';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { rows } from '#sandbox/core/tables';
import type { OfferKinds } from '#sandbox/economy/offers';
import { systemEffect } from '#sandbox/economy/privileges';
import type { ShopLevels } from '#sandbox/economy/shop-levels';
import { isBot } from '#sandbox/people/presence';
import type { Rankings } from '#sandbox/people/rankings';
import { maxPowerShare } from '#sandbox/people/strength';
import { setBadge } from '#sandbox/red-dot/badges';
import type { TaskLists, TaskProgress } from '#sandbox/task/progress';
import { notifyTrial, type Trials } from '../trials';

/** The pass is available after this floor. */
const passFloor = 200;

/** All floors, the first one first. */
const floors = rows('stageRef_32').rows;

/** Number of a floor, from 1, or 0 for an invalid id. */
const floorOf = (id: number): number => floors.findIndex(({ stageRefId }) => stageRefId === id) + 1;

const progress = playerState('palace', () => ({ passed: 0 }));
const today = dailyState('palaceSweeps', () => ({ swept: 0 }));

const passedFloors = (player: Player): number => progress(player).passed;
const isOpen = (player: Player): boolean => isFunctionOpen(player, eCARD_FUNCTION_TYPE.DG);
/**
 * Kept at 0 or above, in case the allowance falls below the sweeps already made today.
 */
const sweepsLeft = (player: Player): number =>
  Math.max(systemEffect(player, 'palaceSweepCount') - today(player).swept, 0);

export const battles: BattleKinds = {
  [enumBattleType.dg]: {
    team: heroFormationType.dg,

    check(player, { stageRefId, playerLevel = 0 }) {
      if (!isOpen(player)) refuse('地宫尚未开启');
      // Has to precede the next check: with all floors passed, the index is past the end of the
      // list and reading stageRefId would throw.
      if (passedFloors(player) === floors.length) refuse('已通关地宫所有楼层');
      if (stageRefId !== floors[passedFloors(player)].stageRefId) refuse('关卡未开启');
      if (player.role.level < playerLevel) refuse(`主公达到${playerLevel}级可挑战`);
    },

    reward: (_player, { firstReward = [] }) => firstReward,

    won(player, { stageRefId }) {
      // The check admits only the next floor, so this raises the number by one.
      progress(player).passed = floorOf(stageRefId);
      notifyTrial(player, PlayType.digong);
    },
  },
};

export const trials: Trials = {
  [PlayType.digong]: {
    stages(player) {
      const passed = passedFloors(player);
      const { PASS, CHALLENGE, UNLOCK } = eCommonTrialStageStatus;
      // With 2 floors passed, indexes 0 and 1 are PASS, 2 is CHALLENGE and the rest are UNLOCK.
      // Once all floors are passed, there is no CHALLENGE.
      return floors.map(({ stageRefId }, index) => ({
        refId: stageRefId,
        status: index < passed ? PASS : index === passed ? CHALLENGE : UNLOCK,
      }));
    },

    counts: player => ({ challengeLeftCount: sweepsLeft(player) }),

    sweep(player, refId, times) {
      const floor = floorOf(refId);
      // An unknown id gives floor 0 and is refused here, which also keeps the index floor - 1
      // within the list.
      if (!floor || floor > passedFloors(player)) refuse('通关后方可扫荡');
      if (times < 1 || times > sweepsLeft(player)) refuse('扫荡次数不足');
      today(player).swept += times;
      // Three sweeps of a floor that gives 50 of an item yield a single entry of 150.
      return (floors[floor - 1].reward ?? []).map(({ refId, number }) => ({ refId, number: number * times }));
    },
  },
};

export const taskLists: TaskLists = { [TaskType.DG_2]: { pass: 'Ghoul2' } };

export const taskProgress: TaskProgress = { palaceFloors: passedFloors };

export const offers: OfferKinds = {
  Ghoul2: {
    lock: player => (passedFloors(player) < passFloor ? `地宫通关${passFloor}层开启` : undefined),
  },
};

/** Items unlock with the player's current floor. */
export const shopLevels: ShopLevels = {
  // Before the first victory this is level 1; after the last floor it is one more than the number
  // of floors.
  ghoul: player => ({ level: passedFloors(player) + 1, levelExp: 0 }),
};

export const rankings: Rankings = {
  GHOUL: player => (isBot(player) ? floorsOfBot(player) : passedFloors(player)),
};

/**
 * Estimates a bot's floor from its power: it counts the floors whose pow is within the bot's
 * strength. A floor without pow is taken as 0 and so is included.
 */
function floorsOfBot(bot: Player): number {
  const strength = bot.role.power * maxPowerShare;
  return isOpen(bot) ? floors.filter(({ pow = 0 }) => pow <= strength).length : 0;
}

/** Lights the badge if the player hasn't won a floor yet or has sweeps left. */
export function afterRequest(player: Player): void {
  const waiting = passedFloors(player) ? sweepsLeft(player) : 1;
  setBadge(player, CmdRedPointType.mainstage_ghoul, isOpen(player) ? waiting : 0);
}
