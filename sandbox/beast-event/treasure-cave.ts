import type { Goods } from '#app/ref/row-shapes';
import { dailyState } from '#sandbox/core/feature-state';
import { refuse } from '#sandbox/core/refusal';
import { pickByWeight } from '#sandbox/economy/draws';
import { type EventContext, EventTable } from '#sandbox/events/event-table';
import type { EventPrize } from '#sandbox/festival/lottery';

interface CaveRules {
  cost: Goods;
  /** Prices for refilling the cave, one for each time. The first may be free. */
  refills: readonly Goods[];
  /** Maximum number of draws per day. */
  dayLimit: number;
}

/** Today's draws by run, since a second event may begin on the day on which the first one ends. */
const today = dailyState('treasureCaves', () => ({}) as Record<string, number>);

const wishable = 2;

/**
 * A cave from which each treasure can be drawn once, until the player refills it. The player selects one of the
 * treasures.
 */
export class TreasureCave extends EventTable<EventPrize> {
  constructor(
    rows: readonly EventPrize[],
    private readonly rules: CaveRules,
  ) {
    super(rows);
  }

  /** Returns how many draws the player can pay for, within the daily limit and the treasures left. */
  override unclaimedCount(context: EventContext): number {
    const { cost, dayLimit } = this.rules;
    const payable = Math.floor(context.player.count(cost.refId) / cost.number);
    const left = this.treasures(context).filter(({ isGet }) => !isGet).length;
    return Math.min(payable, left, dayLimit - (today(context.player)[context.run.id] ?? 0));
  }

  private state(context: EventContext) {
    return context.state('cave', () => ({
      /** Treasures drawn since the last refill. */
      drawn: [] as number[],
      wish: 0,
      refills: 0,
      /** How often each selected treasure was drawn. */
      granted: {} as Record<number, number>,
    }));
  }

  info(context: EventContext) {
    return {
      groupList: this.treasures(context),
      likeList: this.rows
        .filter(({ type }) => type === wishable)
        .map(prize => ({ refId: prize.refId, number: this.timesLeft(context, prize) })),
      resettingNumber: this.state(context).refills,
      allLotteryNumber: today(context.player)[context.run.id] ?? 0,
    };
  }

  /** Returns all treasures of this filling, including drawn ones. */
  treasures(context: EventContext) {
    const { drawn, wish } = this.state(context);
    return this.rows
      .filter(({ type, refId }) => type !== wishable || refId === wish)
      .map(({ refId }) => ({ refId, isLike: refId === wish, isGet: drawn.includes(refId) }));
  }

  choose(context: EventContext, refId: number): void {
    const state = this.state(context);
    const prize = this.rows.find(row => row.refId === refId && row.type === wishable) ?? refuse('配置不存在');
    if (!this.timesLeft(context, prize)) refuse('心仪奖励已达最大领取次数');
    if (state.drawn.includes(state.wish)) refuse('已获得心仪奖励，如需更改请重置奖励');
    state.wish = refId;
  }

  draw(context: EventContext): readonly Goods[] {
    const { player, run } = context;
    const day = today(player);
    const draws = day[run.id] ?? 0;
    if (draws >= this.rules.dayLimit) refuse('今日探宝次数不足');
    const left = this.treasures(context).filter(({ isGet }) => !isGet);
    if (!left.length) refuse('奖励已全部取出，请重置奖励');
    player.pay(this.rules.cost);
    day[run.id] = draws + 1;

    const { refId, type, reward } = pickByWeight(
      player.world.random,
      this.rows
        .filter(row => left.some(({ refId }) => refId === row.refId))
        .map(row => ({ ...row, weight: row.weight ?? 1 })),
    );
    const { drawn, granted } = this.state(context);
    drawn.push(refId);
    if (type === wishable) granted[refId] = (granted[refId] ?? 0) + 1;
    return reward;
  }

  refill(context: EventContext) {
    const state = this.state(context);
    context.player.pay(this.rules.refills[state.refills] ?? refuse('重置次数已达上限'));
    Object.assign(state, { drawn: [], wish: 0, refills: state.refills + 1 });
    return { resettingNumber: state.refills, groupList: this.treasures(context) };
  }

  private timesLeft(context: EventContext, { refId, availableTimes = 0 }: EventPrize): number {
    return Math.max(availableTimes - (this.state(context).granted[refId] ?? 0), 0);
  }
}
