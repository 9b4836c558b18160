/*
 * Runs funds: offers that, once bought, let a player claim rewards step by step as progress grows.
 * The keys of `measures` determine which funds get offer rules and badges, and its values which
 * progress counts. Claims, badges and the state sent to the client all compare that progress with
 * the steps in the fund's table and with the stored list of claimed steps.
 */
import { enumBattleType } from '#app/enum/battle-type';
import { RechargeType } from '#app/enum/recharge';
import { CmdRedPointType } from '#app/generated/enums';
import { playerState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { getRow, rows } from '#sandbox/core/tables';
import { encode } from '#sandbox/core/wire';
import { type OfferKinds, type OfferRules, offersOf } from '#sandbox/economy/offers';
import type { Displays } from '#sandbox/events/activities';
import { setBadge } from '#sandbox/red-dot/badges';
import { progressOf } from '#sandbox/task/tasks';

/** Progress that each fund rewards, as a condition of a task. */
const measures: Readonly<Record<string, { type: string; condition?: number } | undefined>> = {
  [RechargeType.FundLogin]: { type: 'daysHere' },
  [RechargeType.FundLevel]: { type: 'level' },
  [RechargeType.FundClimbTower]: { type: 'climbFloor' },
  [RechargeType.FundMainStage]: { type: 'stagesWon' },
  [RechargeType.leitaijijin]: { type: 'battles', condition: enumBattleType.platform },
  [RechargeType.qianlijijin]: { type: 'soloRideStages' },
};

/** Claimed steps by fund: its `refId` in `rechargeRef`. */
const taken = playerState('funds', () => ({}) as Record<number, number[]>);

/**
 * `kind` is the key of a row in `rechargeRef`, whereas claims are stored by its `refId`; `info`
 * translates one into the other.
 */
const rulesOf = (kind: string): OfferRules => ({
  // Steps have no price, but can't be claimed like free offers.
  lock: (_player, { goodsId }) => (goodsId ? undefined : '请在基金中领取'),
  info: player => ({
    extra: {
      clazzName: 'CmdRechargeExtraFund',
      message: encode('CmdRechargeExtraFund', stateOf(player, getRow('rechargeRef', kind, 'key').refId)),
    },
  }),
});

export const offers: OfferKinds = Object.fromEntries(
  Object.keys(measures).map(kind => [kind, rulesOf(kind)]),
);

export const displays: Displays = { RECHARGE_FUND: () => ({}) };

export default handlers({
  CmdRechargeFundTakeRewardReqMsg(player, { type, refId }) {
    if (!isBought(player, type)) refuse('请先购买基金');
    const had = takenOf(player, type);
    const reached = reachedIn(player, type);
    // The client may claim several steps at once. Each id is added to `had` right after its
    // checks, so an id that occurs twice in one request is refused the second time.
    const reward = refId.flatMap(id => {
      const step = stepsOf(type).find(step => step.refId === id) ?? refuse('奖励不存在');
      if (had.includes(id)) refuse('奖励已领取');
      if (reached < step.number!) refuse('尚未达成');
      had.push(id);
      return step.reward;
    });
    return { cmdRechargeExtraFund: stateOf(player, type), reward: player.gain(reward) };
  },
});

export function afterRequest(player: Player): void {
  for (const kind of Object.keys(measures)) {
    const { refId: type } = getRow('rechargeRef', kind, 'key');
    // A fund that isn't bought gets a count of 0, however many of its steps have been reached.
    setBadge(player, CmdRedPointType.fund, isBought(player, type) ? claimableCount(player, type) : 0, type);
  }
}

function claimableCount(player: Player, type: number): number {
  const had = takenOf(player, type);
  const reached = reachedIn(player, type);
  // With a progress of 10, steps at 5, 10 and 20, and the first one claimed, the count is 1: 5 is
  // taken and 20 is too high.
  return stepsOf(type).filter(({ refId, number }) => number! <= reached && !had.includes(refId)).length;
}

const isBought = (player: Player, type: number): boolean => offersOf(player, type).bought().length > 0;

/**
 * Returns the stored array, not a copy: the claim handler saves claims by pushing to it.
 */
function takenOf(player: Player, type: number): number[] {
  const all = taken(player);
  all[type] ??= [];
  return all[type];
}

const stateOf = (player: Player, type: number) => ({
  number: reachedIn(player, type),
  reward: takenOf(player, type),
});

/** The steps of a fund: all rows except the one that is bought. */
const stepsOf = (type: number) =>
  rows(`rechargeTypeRef_${type}` as 'rechargeTypeRef_501').rows.filter(({ goodsId }) => !goodsId);

function reachedIn(player: Player, type: number): number {
  // Only types with a measure have progress, so others are refused here.
  const measure = measures[getRow('rechargeRef', type).key] ?? refuse('配置不存在');
  // The target is 0 because only the progress itself is wanted; callers compare it with the
  // `number` of each step.
  return progressOf(player, { ...measure, target: 0 }, 0) ?? 0;
}
