import type { CmdGoodsList, CmdSummonPoolInfo } from '#app/generated/messages';
import type { Goods } from '#app/ref/row-shapes';
import type { Body } from '#framework/proto/messages';
import { dailyState, playerState, sharedState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { settingOf } from '#sandbox/core/tables';
import { drawsFrom } from './draws';
import type { PoolRules } from './pools';

interface PoolOptions {
  /** The pool's row in `poolInfoRef`. */
  poolRefId: number;
  /** Prefix of the names under which the state is saved. */
  name: string;
  /**
   * Keys of `poolConfigRef`: the maximum number of draws per day, and the boxes' rewards by the number of draws that
   * fills them.
   */
  dailyLimitKey: 'battleHorseDayDrowMax' | 'dragonGlobalMax';
  boxRewardsKey: 'battleHorseBoxReward' | 'dragonBoxReward';
  /** Text for players who have reached the daily limit. */
  refusal: string;
  /** Returns whether a draw appears in the list that all players see. */
  isNews(refId: number): boolean;
}

interface DrawRecord {
  nickname: string;
  rewardRefId: number;
}

/** Number of draws after which all boxes can be filled again. */
const round = 100;
const maxRecords = 50;

/** A pool with a daily limit, whose draws fill boxes with rewards. Rare draws are announced to all players. */
export class PoolWithBoxes implements PoolRules {
  private readonly today;
  private readonly boxes;
  private readonly own;
  private readonly sharedRecords;

  constructor(private readonly options: PoolOptions) {
    const { name } = options;
    this.today = dailyState(`${name}Draws`, () => ({ count: 0 }));
    this.boxes = playerState(`${name}Boxes`, () => ({ taken: {} as Record<number, number> }));
    this.own = playerState(`${name}Records`, () => ({ list: [] as DrawRecord[] }));
    this.sharedRecords = sharedState(`${name}Records`, () => ({ list: [] as DrawRecord[] }));
  }

  check(player: Player, count: number): void {
    if (count > this.leftToday(player)) refuse(this.options.refusal);
  }

  private leftToday(player: Player): number {
    return settingOf('poolConfigRef', this.options.dailyLimitKey) - this.today(player).count;
  }

  drawn(player: Player, goods: readonly Goods[]): void {
    this.today(player).count += goods.length;
    const { nickname } = player.role;
    const drawn = goods.map(({ refId }) => ({ nickname, rewardRefId: refId })).reverse();
    addRecords(this.own(player), drawn);
    addRecords(
      this.sharedRecords(player.world),
      drawn.filter(({ rewardRefId }) => this.options.isNews(rewardRefId)),
    );
  }

  info(player: Player): Partial<Body<CmdSummonPoolInfo>> {
    const { count } = drawsFrom(player, this.options.poolRefId);
    return {
      // Shows a full round until the next one begins.
      summonCount: count && ((count - 1) % round) + 1,
      summonCountDaily: this.today(player).count,
      boxReward: [...this.rewards().keys()].map(times => ({ times, count: this.claimable(player, times) })),
    };
  }

  /** Returns the player's own draws, the latest first. */
  recordsOf(player: Player): readonly DrawRecord[] {
    return this.own(player).list;
  }

  /** Returns the announced draws of all players, the latest first. */
  news({ world }: Player): readonly DrawRecord[] {
    return this.sharedRecords(world).list;
  }

  /**
   * Claims the reward of a box.
   *
   * @param times the number of draws that fills the box
   */
  open(player: Player, times: number): Body<CmdGoodsList> {
    const reward = this.rewards().get(times) ?? refuse('配置不存在');
    if (!this.claimable(player, times)) refuse('没有可领取的奖励');
    const { taken } = this.boxes(player);
    taken[times] = (taken[times] ?? 0) + 1;
    return player.gain(reward);
  }

  /** Returns the number of full boxes and of free draws within today's limit. */
  claimableCount(player: Player, freeDraws: number): number {
    const boxes = [...this.rewards().keys()].reduce((sum, times) => sum + this.claimable(player, times), 0);
    return boxes + Math.min(freeDraws, this.leftToday(player));
  }

  private rewards(): Map<number, Goods[]> {
    const value = settingOf('poolConfigRef', this.options.boxRewardsKey);
    return new Map(Object.entries(value).map(([times, reward]) => [Number(times), reward]));
  }

  /** Returns how many rewards of a box are unclaimed. A box is filled once per round. */
  private claimable(player: Player, times: number): number {
    const { count } = drawsFrom(player, this.options.poolRefId);
    const filled = count < times ? 0 : Math.floor((count - times) / round) + 1;
    return filled - (this.boxes(player).taken[times] ?? 0);
  }
}

function addRecords(records: { list: DrawRecord[] }, news: readonly DrawRecord[]): void {
  records.list = [...news, ...records.list].slice(0, maxRecords);
}
