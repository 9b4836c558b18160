import type { Goods } from '#app/ref/row-shapes';
import { soulGoods } from '#ref/shared/soul-recruit-goods';
import { refuse } from '#sandbox/core/refusal';
import type { EventContext } from '#sandbox/events/event-table';
import { type EventPrize, Lottery } from '#sandbox/festival/lottery';

/** The chosen soul is guaranteed after this many draws. */
const drawsUntilGuaranteed = 60;

const price: Goods = { refId: soulGoods.banner, number: 1 };

/** Draws souls and other prizes. By default, the first soul is the chosen one. */
export class SoulPool extends Lottery {
  constructor(souls: readonly number[], prizes: readonly EventPrize[]) {
    const wishes = souls.map((refId, index) => ({
      refId: index + 1,
      type: 2,
      reward: [{ refId, number: 1 }],
      luckyPoint: drawsUntilGuaranteed,
    }));
    super([...wishes, ...prizes], { cost: price });
  }

  override unclaimedCount({ player }: EventContext): number {
    return Math.min(player.count(price.refId), 1);
  }

  override state(context: EventContext) {
    const state = super.state(context);
    state.wish ||= this.rows[0].refId;
    return state;
  }

  override draw(context: EventContext, count: number): Goods[] {
    return count === 1 || count === 10 ? super.draw(context, count) : refuse('数量错误');
  }

  /** Number of draws until the chosen soul is guaranteed. */
  drawsLeft(context: EventContext): number {
    return drawsUntilGuaranteed - this.state(context).luck;
  }
}
