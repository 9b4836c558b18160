/*
 * Runs the daily copies: fights that complete stages, and sweeps that repeat the reward of a
 * completed stage without a fight. Each fight type from `trialZonesRef` gets the same battle rules
 * in `battles` and its own entry in `trials`. A won battle adds the stage to `progress`, which
 * unlocks the next stage and allows sweeping this one. Sweeps are limited per copy by the free
 * ones plus those bought, both counted in `today`. The handlers buy sweeps or sweep all copies at
 * once, and `afterRequest` refreshes the badges.
 */
import { eCommonTrialStageStatus } from '#app/enum/campaign';
import { FormationType } from '#app/enum/formation';
import { Currency } from '#app/enum/goods';
import { CmdRedPointType } from '#app/generated/enums';
import type { Goods } from '#app/ref/row-shapes';
import { priceOfAll, sweepPriceType } from '#features/gameCopy/trial-prices';
import type { BattleKind, BattleKinds } from '#sandbox/battle/battle-kinds';
import { getStage } from '#sandbox/battle/stage-battles';
import { dailyState, playerState } from '#sandbox/core/feature-state';
import { isFunctionOpen } from '#sandbox/core/open-functions';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { findRow, getRow, rows } from '#sandbox/core/tables';
import { systemEffect } from '#sandbox/economy/privileges';
import { setBadge } from '#sandbox/red-dot/badges';
import { notifyTrial, type Trial, type Trials } from '#sandbox/stage/trials';
import { countAction } from '#sandbox/task/actions';

/**
 * Applies to each copy separately, not to all of them together.
 */
const freeSweeps = 2;

/** Fight types of the daily copies. */
const types = rows('trialZonesRef').rows.map(({ fightType }) => Number(fightType));

/** Today's sweeps and purchased sweeps by copy. */
const today = dailyState('daily copies', () => ({
  swept: {} as Record<number, number | undefined>,
  bought: {} as Record<number, number | undefined>,
}));
/** Completed stages: rows of `commonTrialRef`. */
const progress = playerState('daily copies passed', () => ({ passed: [] as number[] }));

/**
 * One object serves all copies, so it must not hold state of its own. The copy is known only from
 * the `fightType` of the stage.
 */
const copy: BattleKind = {
  team: FormationType.main,

  // Each stage can be won only once; after that, it can only be swept. A stage without `preRefId`
  // starts a chain and needs no earlier stage.
  check(player, { stageRefId, fightType }) {
    const { refId, playerLevel, power, preRefId } = getRow('commonTrialRef', stageRefId, 'stageRefId');
    const { passed } = progress(player);
    checkOpen(player, fightType);
    if (passed.includes(refId)) refuse('该关卡已通关');
    if (preRefId && !passed.includes(preRefId)) refuse('请先通过前置关卡');
    if (player.role.level < playerLevel) refuse(`${playerLevel}级开启`);
    if (player.role.power < power) refuse(`战力${power}开启`);
  },

  reward: (_player, { reward = [] }) => reward,

  won(player, { stageRefId, fightType }) {
    // Stores the `refId` of the `commonTrialRef` row, not the `stageRefId` of the battle, since
    // the other checks compare with `refId`. This comes before the notification, so that the
    // progress already includes the stage.
    progress(player).passed.push(getRow('commonTrialRef', stageRefId, 'stageRefId').refId);
    notifyTrial(player, fightType);
  },
};

export const battles: BattleKinds = Object.fromEntries(types.map(type => [type, copy]));

/**
 * Built while the module loads, when constants further down such as `stagesOf` aren't initialized
 * yet. `trialOf` may therefore use them only inside its methods, not while it creates the object.
 */
export const trials: Trials = Object.fromEntries(types.map(type => [type, trialOf(type)]));

function trialOf(type: number): Trial {
  return {
    stages(player) {
      const { passed } = progress(player);
      // With stages 1, 2 and 3 in a chain and only 1 completed, their statuses are PASS, CHALLENGE
      // and UNLOCK. Level and power don't matter here; they are checked when a battle starts.
      return stagesOf(type).map(({ refId, preRefId }) => {
        const isInReach = !preRefId || passed.includes(preRefId);
        const { PASS, CHALLENGE, UNLOCK } = eCommonTrialStageStatus;
        return { refId, status: passed.includes(refId) ? PASS : isInReach ? CHALLENGE : UNLOCK };
      });
    },

    counts: player => ({
      challengeLeftCount: sweepsLeft(player, type),
      chargeCount: boughtToday(player, type),
    }),

    // Uses up sweeps and returns the goods, but leaves it to the caller to give them to the
    // player.
    sweep(player, refId, times) {
      checkOpen(player, type);
      const { stageRefId, type: typeOfStage } = getRow('commonTrialRef', refId);
      // The stage must belong to this copy, or its reward could be taken at the expense of another
      // copy's sweeps.
      if (typeOfStage !== type || !progress(player).passed.includes(refId)) refuse('通关后方可扫荡');
      if (times < 1 || times > sweepsLeft(player, type)) refuse('扫荡次数不足');
      const { swept } = today(player);
      swept[type] = (swept[type] ?? 0) + times;
      // Sweeps count as battles for tasks. Otherwise, players who have completed all stages couldn't finish these.
      countAction(player, `battle ${type}`, times);
      // Multiplies the amounts instead of repeating entries: 3 sweeps of a stage that gives 100
      // return one entry of 300.
      return (getStage(stageRefId).reward ?? []).map(({ refId, number }) => ({
        refId,
        number: number * times,
      }));
    },
  };
}

export default handlers({
  CmdCommonTrialChargeCountReqMsg(player, { type, number }) {
    if (!types.includes(type)) refuse('暂未开放');
    checkOpen(player, type);
    buySweeps(player, type, number);
    // The entry exists, because `trials` has the same keys as `types`, which was checked above.
    return { type, challengeInfo: trials[type]!.counts(player) };
  },

  CmdCommonTrialSweepAllInfoReqMsg(player, { free }) {
    const offers = sweepable(player, !free);
    // Leaves out `type` and `refId`, as adding up identifiers would make no sense.
    const sumOf = (of: keyof Omit<Offer, 'type' | 'refId'>) =>
      offers.reduce((sum, offer) => sum + offer[of], 0);
    return { freeTimes: sumOf('left'), diamondTimes: sumOf('buyable'), diamond: sumOf('price') };
  },

  CmdCommonTrialSweepAllReqMsg(player, { free }) {
    const offers = sweepable(player, !free);
    if (!offers.length) refuse('没有副本可以扫荡');
    const found = offers.flatMap(({ type, refId, left, buyable }): readonly Goods[] => {
      // Has to come before the sweep, which refuses more than `sweepsLeft`. With 1 sweep left and
      // 3 to buy, the purchase raises the number to 4, and then all 4 are used.
      if (buyable) buySweeps(player, type, buyable);
      return [trials[type]!.sweep(player, refId, left + buyable)].flat();
    });
    return { cmdGoodsList: player.gain(found) };
  },
});

/** The badges show the sweeps that are left, for all copies that the player can sweep or fight in. */
export function afterRequest(player: Player): void {
  for (const type of types) {
    // Closed copies get 0 rather than being skipped, so that an earlier badge doesn't remain.
    const number = isOpen(player, type) && hasStage(player, type) ? sweepsLeft(player, type) : 0;
    setBadge(player, CmdRedPointType.commontrail_daily, number, type);
  }
}

/** Returns whether the player can sweep a stage of this copy, or fight the first one. */
function hasStage(player: Player, type: number): boolean {
  const { level, power } = player.role;
  // Expects at least one stage for each copy, with the first one at the start of the table.
  const [first] = stagesOf(type);
  return (
    progress(player).passed.includes(first.refId) || (level >= first.playerLevel && power >= first.power)
  );
}

interface Offer {
  type: number;
  /** The hardest completed stage. */
  refId: number;
  left: number;
  /** Number of additional sweeps that the player can buy, and their total price. */
  buyable: number;
  price: number;
}

/** Returns what sweeping all copies includes. */
function sweepable(player: Player, isPaid: boolean): Offer[] {
  const { passed } = progress(player);
  return types.flatMap(type => {
    // Takes the last completed row, so the table has to list the stages of a copy from easy to
    // hard.
    const refId = stagesOf(type).findLast(stage => passed.includes(stage.refId))?.refId;
    const left = sweepsLeft(player, type);
    const buyable = isPaid ? purchasesLeft(player, type) : 0;
    // Drops copies without a completed stage, closed ones and those with nothing to sweep, so each
    // offer stands for at least one sweep.
    if (!refId || !isOpen(player, type) || !(left + buyable)) return [];
    return { type, refId, left, buyable, price: priceOf(player, type, buyable) };
  });
}

function buySweeps(player: Player, type: number, number: number): void {
  if (number < 1 || number > purchasesLeft(player, type)) refuse('购买次数已达上限');
  // The price depends on how many sweeps were bought today, so it must be worked out before the
  // next line raises that number.
  player.pay({ refId: Currency.diamonds, number: priceOf(player, type, number) });
  today(player).bought[type] = boughtToday(player, type) + number;
}

function priceOf(player: Player, type: number, count: number): number {
  const prices = rows('gamePriceRef').where('type', sweepPriceType(type))?.rows ?? [];
  return priceOfAll(prices, boughtToday(player, type), count);
}

const boughtToday = (player: Player, type: number): number => today(player).bought[type] ?? 0;

function sweepsLeft(player: Player, type: number): number {
  // After buying 3 and sweeping 4 times, 2 + 3 - 4 = 1 sweep is left.
  return freeSweeps + boughtToday(player, type) - (today(player).swept[type] ?? 0);
}

function purchasesLeft(player: Player, type: number): number {
  // Stays at 0 if the limit is below what was already bought: a limit of 2 after 3 purchases gives
  // 0, not -1.
  return Math.max(systemEffect(player, 'goldChallengePurchaseCount') - boughtToday(player, type), 0);
}

const stagesOf = (type: number) => rows('commonTrialRef').where('type', type)?.rows ?? [];

function checkOpen(player: Player, type: number): void {
  if (!isOpen(player, type)) refuse('功能未开启');
}

/** Returns whether the function with the copy's name is open. */
function isOpen(player: Player, type: number): boolean {
  // `fightType` is text in this table, while the rest of the code uses numbers, hence the
  // conversion. A copy whose name has no row in `functionOpenRef` counts as open.
  const { name } = getRow('trialZonesRef', String(type), 'fightType');
  const row = findRow('functionOpenRef', name, 'name');
  return !row || isFunctionOpen(player, row.refId);
}
