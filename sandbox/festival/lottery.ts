import type { CmdGoodsList } from '#app/generated/messages';
import type { Goods } from '#app/ref/row-shapes';
import type { Body } from '#framework/proto/messages';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { pickByWeight } from '#sandbox/economy/draws';
import { type EventContext, EventTable } from '#sandbox/events/event-table';
import { eventTable, nameOfTable } from '#sandbox/events/running-activities';
import { countAction } from '#sandbox/task/actions';

/** A prize of an activity's lottery. */
export interface EventPrize {
  refId: number;
  /** 2 for prizes that players can select. They are never drawn otherwise. */
  type: number;
  reward: readonly Goods[];
  /** Relative probability. Default: 1. */
  weight?: number;
  /** For prizes that players can select: the number of draws that guarantees it, and how often a player can get it. */
  luckyPoint?: number;
  availableTimes?: number;
}

interface LotteryRules {
  /** Price of a draw. */
  cost: Goods;
  /** Discounts for several draws at once: `{ 50: 45 }` takes 45 times the price for 50 draws. */
  bundles?: Readonly<Record<number, number>>;
}

const wishable = 2;
const maxDraws = 50;

/** Creates an activity's lottery. Players select a prize, which is guaranteed after a number of draws. */
export const lottery = (rows: readonly EventPrize[], rules: LotteryRules): Lottery =>
  new Lottery(rows, rules);

export class Lottery extends EventTable<EventPrize> {
  constructor(
    rows: readonly EventPrize[],
    private readonly rules: LotteryRules,
  ) {
    super(rows);
  }

  /** Returns 1 if the player can pay for a draw. */
  override unclaimedCount({ player }: EventContext): number {
    const { refId, number } = this.rules.cost;
    return player.count(refId) >= number ? 1 : 0;
  }

  /** The selected prize, the number of draws towards it, and how often each selected prize was won. */
  state(context: EventContext) {
    return context.state('lottery', () => ({ wish: 0, luck: 0, won: {} as Record<number, number> }));
  }

  choose(context: EventContext, refId: number): void {
    const prize = this.rows.find(row => row.refId === refId && row.type === wishable) ?? refuse('配置不存在');
    if (!this.isLeft(context, prize)) refuse('心仪奖励获取已达上限');
    this.state(context).wish = refId;
  }

  draw(context: EventContext, count: number): Goods[] {
    if (count < 1 || count > maxDraws) refuse('数量错误');
    const { cost, bundles = {} } = this.rules;
    context.player.pay(cost, bundles[count] ?? count);
    return Array.from({ length: count }, () => this.drawOnce(context)).flat();
  }

  private drawOnce(context: EventContext): readonly Goods[] {
    const state = this.state(context);
    const wish = this.rows.find(({ refId }) => refId === state.wish);
    state.luck++;
    if (wish && state.luck >= (wish.luckyPoint ?? 0)) {
      state.luck = 0;
      state.won[wish.refId] = (state.won[wish.refId] ?? 0) + 1;
      if (!this.isLeft(context, wish)) state.wish = 0;
      return wish.reward;
    }
    const others = this.rows.filter(({ type }) => type !== wishable);
    const { random } = context.player.world;
    return pickByWeight(
      random,
      others.map(row => ({ ...row, weight: row.weight ?? 1 })),
    ).reward;
  }

  private isLeft(
    context: EventContext,
    { refId, availableTimes = Number.POSITIVE_INFINITY }: EventPrize,
  ): boolean {
    return (this.state(context).won[refId] ?? 0) < availableTimes;
  }
}

interface Asked {
  activityId: string;
}

/**
 * Returns the condition of a task that counts draws of a lottery.
 *
 * @param jsonName the lottery's table
 */
export const drawsFrom = (jsonName: string, target: number) => ({
  type: 'eventDraws',
  condition: jsonName,
  target,
});

/**
 * Returns handlers for a lottery. Some activities have their own messages for it, with the same fields:
 *
 * ```ts
 * const { info, wins, choose, draw } = lotteryAnswers('midAutumnDrawRewardRef');
 *
 * export default handlers({
 *   CmdActivityMidAutumnDrawInfoReqMsg: info,
 *   CmdActivityMidAutumnLikeInfoReqMsg: wins,
 *   CmdActivityMidAutumnSelectLikeReqMsg: choose,
 *   CmdActivityMidAutumnLotteryReqMsg: draw,
 * });
 * ```
 *
 * @param jsonName the lottery's table. Default: the first lottery of the requested activity.
 */
export function lotteryHandlers(jsonName?: string) {
  const at = (player: Player, { activityId }: Asked) => {
    const name = jsonName ?? nameOfTable(player, activityId, Lottery);
    return eventTable(player, { activityId, jsonName: name }, Lottery);
  };
  return {
    info(player: Player, asked: Asked) {
      const [table, here] = at(player, asked);
      const { wish, luck } = table.state(here);
      return { activityId: asked.activityId, likeRewardRefId: wish, luckyPoint: luck };
    },

    wins(player: Player, asked: Asked) {
      const [table, here] = at(player, asked);
      const won = Object.entries(table.state(here).won);
      const likeInfo = won.map(([refId, obtainNum]) => ({ rewardRefId: Number(refId), obtainNum }));
      return { activityId: asked.activityId, likeInfo };
    },

    choose(player: Player, { likeRewardRefId, ...asked }: Asked & { likeRewardRefId: number }) {
      const [table, here] = at(player, asked);
      table.choose(here, likeRewardRefId);
      return asked;
    },

    draw(player: Player, { num, ...asked }: Asked & { num: number }) {
      const [table, here] = at(player, asked);
      const reward: Body<CmdGoodsList> = player.gain(table.draw(here, num));
      countAction(player, here.table, num);
      return { ...asked, reward };
    },
  };
}
