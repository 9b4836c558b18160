import type { StarAward, StarCost } from '#features/activity/lucky-star/rows';
import { starCount } from '#features/activity/lucky-star/rows';
import { refuse } from '#sandbox/core/refusal';
import { pickByWeight } from '#sandbox/economy/draws';
import { type EventContext, EventTable } from '#sandbox/events/event-table';

/** Higher weights are drawn sooner. Clients don't get the weights. */
export type WeighedAward = StarAward & { weight: number };

interface WheelRound {
  /** Ids of the chosen rewards. */
  chosen: number[];
  drawn: number[];
}

/** A wheel with twelve stars. The player chooses a reward for each and then draws them one by one. */
export class StarWheel extends EventTable<StarAward> {
  constructor(
    private readonly awards: readonly WeighedAward[],
    private readonly costs: readonly StarCost[],
  ) {
    super(awards.map(({ refId, reward }) => ({ refId, reward })));
  }

  turn(context: EventContext): { selectResIds: number[]; useResIds: number[] } {
    const { chosen, drawn } = roundOf(context);
    return { selectResIds: chosen, useResIds: drawn };
  }

  choose(context: EventContext, refIds: readonly number[]): number[] {
    const turn = roundOf(context);
    if (turn.drawn.length) refuse('本轮已开始抽取，请先重置');
    const known = new Set(refIds.filter(refId => this.awards.some(award => award.refId === refId)));
    if (refIds.length !== starCount || known.size !== starCount) refuse('请选满十二份不同的奖励');
    turn.chosen = [...refIds];
    return turn.chosen;
  }

  /** Draws one of the remaining stars. The price rises with each draw. */
  draw(context: EventContext) {
    const { chosen, drawn } = roundOf(context);
    if (!chosen.length) refuse('主公尚未配置奖励，无法进行抽奖!');
    if (drawn.length >= starCount) refuse('已抽取完所有奖励，请重置开启下一轮!');
    context.player.pay(this.costs[drawn.length].consume);
    const left = this.awards.filter(({ refId }) => chosen.includes(refId) && !drawn.includes(refId));
    const { refId, reward } = pickByWeight(context.player.world.random, left);
    drawn.push(refId);
    return { reward: [context.player.gain(reward)], index: chosen.indexOf(refId) + 1, ...this.turn(context) };
  }

  /** Ends the round, so that the player can choose new rewards. */
  reset(context: EventContext): { selectResIds: number[]; useResIds: number[] } {
    Object.assign(roundOf(context), { chosen: [], drawn: [] });
    return this.turn(context);
  }
}

const roundOf = (context: EventContext): WheelRound =>
  context.state('turn', (): WheelRound => ({ chosen: [], drawn: [] }));
