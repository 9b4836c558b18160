import type { CmdGoodsList, CmdSummonPoolInfo } from '#app/generated/messages';
import type { Goods } from '#app/ref/row-shapes';
import type { Body } from '#framework/proto/messages';
import { dailyState, playerState, sharedState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { settingOf } from '#sandbox/core/tables';
import { drawsFrom } from './draws';
import type { PoolRules } from './pools';

interface Wishes {
  /** The pool's row in `poolInfoRef`. */
  poolRefId: number;
  /** Under which name its state is saved. */
  name: string;
  /** Keys of `poolConfigRef`: the draws of a day, and what the boxes hold by the number of draws that fills each. */
  dailyMost: 'battleHorseDayDrowMax' | 'dragonGlobalMax';
  boxRewards: 'battleHorseBoxReward' | 'dragonBoxReward';
  /** What a player reads who wants more than that. */
  refusal: string;
  /** Whether everybody hears that somebody has drawn it. */
  isNews(refId: number): boolean;
}

interface DrawRecord {
  nickname: string;
  rewardRefId: number;
}

/** The boxes begin anew after so many draws. */
const round = 100;
const maxRecords = 50;

/** A pool whose draws fill boxes, once in every round, and are told to others. There are so many a day. */
export class PoolWithBoxes implements PoolRules {
  private readonly today;
  private readonly boxes;
  private readonly own;
  private readonly everybodys;

  constructor(private readonly wishes: Wishes) {
    const { name } = wishes;
    this.today = dailyState(`${name}Draws`, () => ({ count: 0 }));
    this.boxes = playerState(`${name}Boxes`, () => ({ taken: {} as Record<number, number> }));
    this.own = playerState(`${name}Records`, () => ({ list: [] as DrawRecord[] }));
    this.everybodys = sharedState(`${name}Records`, () => ({ list: [] as DrawRecord[] }));
  }

  check(player: Player, count: number): void {
    if (count > this.leftToday(player)) refuse(this.wishes.refusal);
  }

  private leftToday(player: Player): number {
    return settingOf('poolConfigRef', this.wishes.dailyMost) - this.today(player).count;
  }

  drawn(player: Player, goods: readonly Goods[]): void {
    this.today(player).count += goods.length;
    const { nickname } = player.role;
    const drawn = goods.map(({ refId }) => ({ nickname, rewardRefId: refId })).reverse();
    keep(this.own(player), drawn);
    keep(
      this.everybodys(player.world),
      drawn.filter(({ rewardRefId }) => this.wishes.isNews(rewardRefId)),
    );
  }

  info(player: Player): Partial<Body<CmdSummonPoolInfo>> {
    const { count } = drawsFrom(player, this.wishes.poolRefId);
    return {
      // The round that is full is shown until the next one begins.
      summonCount: count && ((count - 1) % round) + 1,
      summonCountDaily: this.today(player).count,
      boxReward: [...this.rewards().keys()].map(times => ({ times, count: this.claimable(player, times) })),
    };
  }

  /** What the player has drawn, the latest first. */
  recordsOf(player: Player): readonly DrawRecord[] {
    return this.own(player).list;
  }

  /** What everybody has heard of. */
  news({ world }: Player): readonly DrawRecord[] {
    return this.everybodys(world).list;
  }

  /** Empties a box, which is known by the number of draws that fills it. */
  open(player: Player, times: number): Body<CmdGoodsList> {
    const reward = this.rewards().get(times) ?? refuse('配置不存在');
    if (!this.claimable(player, times)) refuse('没有可领取的奖励');
    const { taken } = this.boxes(player);
    taken[times] = (taken[times] ?? 0) + 1;
    return player.gain(reward);
  }

  /** What waits for the player: full boxes, and free draws as long as he may draw today. */
  claimableCount(player: Player, freeDraws: number): number {
    const boxes = [...this.rewards().keys()].reduce((sum, times) => sum + this.claimable(player, times), 0);
    return boxes + Math.min(freeDraws, this.leftToday(player));
  }

  private rewards(): Map<number, Goods[]> {
    const value = settingOf('poolConfigRef', this.wishes.boxRewards);
    return new Map(Object.entries(value).map(([times, reward]) => [Number(times), reward]));
  }

  /** How often a box has been filled and not emptied yet: once in every round. */
  private claimable(player: Player, times: number): number {
    const { count } = drawsFrom(player, this.wishes.poolRefId);
    const filled = count < times ? 0 : Math.floor((count - times) / round) + 1;
    return filled - (this.boxes(player).taken[times] ?? 0);
  }
}

function keep(records: { list: DrawRecord[] }, news: readonly DrawRecord[]): void {
  records.list = [...news, ...records.list].slice(0, maxRecords);
}
