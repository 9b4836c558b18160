/*
 * Runs a daily ride through a row of stages in which wounds last from battle to battle. The player
 * selects a difficulty, then beats its stages in order, and the number of completed stages decides
 * which stage and which boxes are open. HP ratios are kept for the player's heroes all day and for
 * the enemies until their stage is won. The ride starts afresh each day, while the highest
 * difficulty completed is kept and decides what can be selected next. Requests and battles reach
 * the ride through `rideOf`, which refuses while the function is closed.
 */
import { enumBattleType } from '#app/enum/battle-type';
import { ExpeditionDifficultyEnum } from '#app/enum/copies';
import { heroFormationType } from '#app/enum/formation';
import { FriendSupportType } from '#app/enum/friend-support';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { CmdRedPointType } from '#app/generated/enums';
import type { CmdExpeditionInstanceInfo } from '#app/generated/messages';
import type { Body } from '#framework/proto/messages';
import type { BattleKinds } from '#sandbox/battle/battle-kinds';
import { type HpRatios, recordHpRatios, withHpRatios } from '#sandbox/battle/hp-ratios';
import { getStage, persistentArmy } from '#sandbox/battle/stage-battles';
import { dailyState, playerState } from '#sandbox/core/feature-state';
import { isFunctionOpen } from '#sandbox/core/open-functions';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { getRow, rows, settingOf } from '#sandbox/core/tables';
import { systemEffect } from '#sandbox/economy/privileges';
import { hiredHeroes, lendsLeft } from '#sandbox/hero/friend-support';
import { setBadge } from '#sandbox/red-dot/badges';
import { actionsSince, countAction } from '#sandbox/task/actions';
import { type Claimables, dailyRewards, type TaskProgress } from '#sandbox/task/progress';

/**
 * State sent for an opened box.
 */
const taken = 2;
/**
 * Key under which victories are counted and later read for tasks. Both places have to use the same
 * one.
 */
const stagesWon = 'solo ride stages won';

/** Sub-types of the badge: start of the ride, boxes, and heroes that the player can lend to friends. */
const badges = { way: 1, boxes: 2, aid: 3 };

/** The day's ride. */
const rides = dailyState('solo ride', () => ({
  difficulty: ExpeditionDifficultyEnum.NO_SELECT as number,
  /** Number of completed stages, and ids of the opened boxes. */
  index: 0,
  boxes: [] as number[],
  /** HP ratios of the player's heroes and of the next stage's enemies. */
  lives: {} as HpRatios,
  keepers: {} as HpRatios,
  revived: 0,
}));
/**
 * Kept apart from the ride because it has to outlast the day.
 */
const records = playerState('solo ride record', () => ({ passMaxDifficulty: 0 }));

export const battles: BattleKinds = {
  [enumBattleType.expedition]: {
    team: heroFormationType.expedition,
    // Wounds apply immediately, so that players can't avoid them by closing the replay.
    endsAtOnce: true,

    // Stages count from 1 and `index` is the number completed, so exactly one stage passes: with 3
    // completed, stage 5 is too far, stage 3 is done and stage 4 is allowed.
    check(player, { stageRefId }) {
      const { difficulty, index } = rideOf(player);
      const { refId, expeditionStage } = getRow('expeditionRef', stageRefId, 'stageRefId');
      if (refId !== difficulty || expeditionStage > index + 1) refuse('请先通过前置关卡');
      if (expeditionStage <= index) refuse('该关卡已通关');
    },

    // The ratios are stored by hero id, so `persistentArmy` has to give a stage's enemies the same
    // ids each time.
    enemies: (player, { stageRefId }) => withHpRatios(persistentArmy(stageRefId), rideOf(player).keepers),
    hpRatios: player => rideOf(player).lives,
    reward: (_player, { reward = [] }) => reward,

    won(player) {
      const ride = rideOf(player);
      const record = records(player);
      // Raised before the comparison, so that winning the last stage completes the difficulty.
      ride.index++;
      countAction(player, stagesWon);
      if (ride.index === stagesOf(ride.difficulty).length) {
        // The maximum keeps an easier ride from lowering the record.
        record.passMaxDifficulty = Math.max(record.passMaxDifficulty, ride.difficulty);
      }
    },

    ended(player, report) {
      const ride = rideOf(player);
      if (report.winPlayerId === player.id) {
        // The next stage has other enemies, which have to start unhurt.
        ride.keepers = {};
        player.push('CmdExpeditionInstanceBC', { info: infoOf(player) });
      } else {
        // The enemies are on the right side of the report. They are put on the left in a copy, so
        // that the function for the player's heroes records them instead, and the next attempt
        // meets them wounded.
        recordHpRatios({ ...report, leftBattleInfo: report.rightBattleInfo }, ride.keepers);
      }
    },
  },
};

export const taskProgress: TaskProgress = {
  soloRideStages: (player, _condition, since) => actionsSince(player, stagesWon, since),
};

export default handlers({
  CmdExpeditionEnterReqMsg: player => ({ info: infoOf(player) }),

  CmdExpeditionDifficultyReqMsg(player, { value }) {
    const ride = rideOf(player);
    // The value for no selection is falsy, so any selected difficulty blocks another choice until
    // the next day.
    if (ride.difficulty) refuse('今日已选择难度');
    // Difficulties without stages are refused, as are those more than one above the record: a
    // record of 0 allows 1, a record of 2 allows up to 3.
    if (!stagesOf(value).length || value > records(player).passMaxDifficulty + 1) {
      refuse('通关上一难度后开启');
    }
    ride.difficulty = value;
    return { info: infoOf(player) };
  },

  /** Returns the enemies of a stage. Those of completed stages are dead. */
  CmdExpeditionChallengeReqMsg(player, { index }) {
    const ride = rideOf(player);
    if (index > ride.index + 1) refuse('请先通过前置关卡');
    // `index` counts from 1 here as well. An index of 0 finds no stage and is refused, as is any
    // index before a difficulty is selected.
    const { stageRefId } = stagesOf(ride.difficulty)[index - 1] ?? refuse('关卡不存在');
    const { stageName } = getStage(stageRefId);
    const { heroes } = persistentArmy(stageRefId);
    // Enemies of completed stages get 0, since their stored ratios were cleared by the victory.
    // Enemies without an entry are unhurt.
    const lifeOf = (id: number) => (index <= ride.index ? 0 : (ride.keepers[id] ?? 1));
    return {
      index,
      player: { playerId: 0, info: { id: 0, name: stageName, level: heroes[0].hero.level } },
      monsters: heroes.map(({ hero }) => ({ ...hero, nowHpRatio: 100 * lifeOf(hero.monsterUniqueId) })),
    };
  },

  CmdExpeditionPlayerMonsterReqMsg(player) {
    const { lives, revived } = rideOf(player);
    const friendSupport = hiredHeroes(player, FriendSupportType.EXPEDITION);
    // Lists heroes with a stored ratio. Ratios from 0 to 1 are sent as percentages, so 0.35
    // becomes 35.
    const info = Object.entries(lives).map(([id, life = 1]) => ({
      monsterUniqueId: Number(id),
      nowHpRatio: 100 * life,
      dead: !life,
      assistBattle: friendSupport.some(({ monsterUniqueId }) => monsterUniqueId === Number(id)),
    }));
    return { info, reliveTimes: revived, friendSupport };
  },

  CmdCommonTrialReliveReqMsg(player, { monsterId }) {
    const ride = rideOf(player);
    // Without this, a repeated id would be refused on its second turn, because its entry is
    // already deleted.
    const heroes = [...new Set(monsterId)];
    if (!heroes.length) refuse('请先选择要复活的武将！');
    // The whole selection has to fit: with 2 revivals used and a limit of 3, selecting two heroes
    // is refused.
    if (ride.revived + heroes.length > systemEffect(player, 'expeditionRebornTotalCount')) {
      refuse('已经最大复活次数，提升VIP可增加复活次数');
    }
    for (const id of heroes) {
      // A hero without an entry is unhurt, so `undefined` is refused just like a wounded hero's
      // ratio.
      if (ride.lives[player.records.CmdMonsterVO.get(id).monsterUniqueId] !== 0) refuse('该武将未阵亡');
      // A missing entry counts as 1, so the hero returns with full HP.
      delete ride.lives[id];
    }
    // The price is per hero, hence the number of different ids.
    player.pay(settingOf('expeditionConfigRef', 'expeditionRebornCost'), heroes.length);
    ride.revived += heroes.length;
    return { reliveTimes: ride.revived, monsterId: heroes };
  },

  CmdExpeditionTakeRewardNewReqMsg(player, { boxId }) {
    const ready = boxesInReach(player);
    // Repeated ids would otherwise give a box's reward twice, because `ready` doesn't change
    // meanwhile.
    const wanted = [...new Set(boxId)];
    const rewards = wanted.flatMap(
      id => (ready.find(box => box.boxId === id) ?? refuse('宝箱不可领取')).reward,
    );
    // Reached when every id was found, so one box out of reach leaves all of them unopened.
    rideOf(player).boxes.push(...wanted);
    return { boxId: wanted, reward: player.gain(rewards) };
  },
});

export const claimables: Claimables = {
  soloRide: { ...dailyRewards, rewards: player => boxesInReach(player).flatMap(({ reward }) => reward) },
};

export function afterRequest(player: Player): void {
  const isOpen = isFunctionOpen(player, eCARD_FUNCTION_TYPE.QIANLIDANJI);
  // Functions rather than values, so that nothing is counted while the ride is closed. The badges
  // are then set to 0.
  const numbers = {
    way: () => Number(!rides(player).difficulty),
    boxes: () => boxesInReach(player).length,
    aid: () => lendsLeft(player, FriendSupportType.EXPEDITION),
  };
  for (const name of ['way', 'boxes', 'aid'] as const) {
    setBadge(player, CmdRedPointType.commontrail_expedition, isOpen ? numbers[name]() : 0, badges[name]);
  }
}

/**
 * Throws while the ride is closed. Code that runs for all players, such as `afterRequest`, has to
 * use `rides` instead.
 */
function rideOf(player: Player) {
  if (!isFunctionOpen(player, eCARD_FUNCTION_TYPE.QIANLIDANJI)) refuse('功能未开启');
  return rides(player);
}

/**
 * Falls back to an empty list, so callers can treat an unknown difficulty like one without stages.
 */
const stagesOf = (difficulty: number) => rows('expeditionRef').where('refId', difficulty)?.rows ?? [];

const boxesOf = (difficulty: number) => rows('expeditionRewardRef').where('refId', difficulty)?.rows ?? [];

/** Returns the boxes that the player can open. */
function boxesInReach(player: Player) {
  // Reads `rides` directly, so it can be called for a player whose ride is closed: with no
  // difficulty selected and no stage completed, it doesn't refuse. A box with `preExpeditionStage`
  // 3 opens once 3 stages are completed.
  const { difficulty, index, boxes } = rides(player);
  return boxesOf(difficulty).filter(
    ({ boxId, preExpeditionStage }) => preExpeditionStage <= index && !boxes.includes(boxId),
  );
}

/**
 * Used for replies and for the push after a victory. A box state of 0 covers both boxes in reach
 * and those still out of reach; `index` tells them apart.
 */
function infoOf(player: Player): Body<CmdExpeditionInstanceInfo> {
  const { difficulty, index, boxes } = rideOf(player);
  return {
    value: difficulty,
    passMaxDifficulty: records(player).passMaxDifficulty,
    index,
    box: boxesOf(difficulty).map(({ boxId }) => ({ boxId, state: boxes.includes(boxId) ? taken : 0 })),
    friendSupport: hiredHeroes(player, FriendSupportType.EXPEDITION),
  };
}
