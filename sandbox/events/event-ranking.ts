import type { CmdRankDataInfo } from '#app/generated/messages';
import type { Goods } from '#app/ref/row-shapes';
import { tierOf } from '#app/utils/tier-of';
import type { Body } from '#framework/proto/messages';
import { secondsPerDay } from '#sandbox/core/durations';
import type { Player } from '#sandbox/core/player';
import { servers } from '#sandbox/core/servers';
import { playerCard } from '#sandbox/people/player-card';
import { isBot } from '#sandbox/people/presence';
import { actionsSince } from '#sandbox/task/actions';
import { type EventContext, EventTable } from './event-table';
import { dayOf, type Run } from './runs';

/** Reward for a range of ranks. */
export interface RankTier {
  min: number;
  max: number;
  reward: readonly Goods[];
  /** Minimum score for these ranks. */
  limit?: number;
}

interface RankingRules {
  /** Ranks the players of all servers together. Default: each server has its own ranking. */
  isForAll?: boolean;
  /** Action that is counted as score, see `countAction`. Default: payments, in tenths of a yuan. */
  action?: string;
  /** Scores that bots reach on a day. Each bot goes through them in its own order. */
  perDay?: readonly number[];
  /** Days at the end of the run on which the ranking is final. */
  daysAfter?: number;
}

/** Daily payments of bots, in tenths of a yuan: many small ones and a few large ones. */
const paidPerDay = [0, 0, 60, 0, 300, 0, 0, 680, 0, 120, 0, 980, 0, 60, 0, 480, 0];

/** Creates an activity's ranking by payments or another action. Rewards are mailed when the activity is over. */
export const eventRanking = (rows: readonly RankTier[], rules?: RankingRules): EventRanking =>
  new EventRanking(rows, rules);

interface RankedPlayer {
  player: Player;
  score: number;
  place: number;
}

export class EventRanking extends EventTable<RankTier> {
  constructor(
    rows: readonly RankTier[],
    private readonly rules: RankingRules = {},
  ) {
    super(rows);
  }

  override update(context: EventContext): void {
    const { action = 'recharge' } = this.rules;
    const { player, run } = context;
    const done = (since: number) => actionsSince(player, action, since * 1000);
    this.scoreIn(context).number = done(run.start) - done(this.endOf(run));
  }

  /** Returns when the ranking becomes final, in seconds. */
  endOf({ start, end }: Run): number {
    return Math.max(end - (this.rules.daysAfter ?? 0) * secondsPerDay, start);
  }

  override unclaimedRewards(context: EventContext): readonly Goods[] {
    const { place = 0 } = this.list(context).find(({ player }) => player === context.player) ?? {};
    return this.rowOf(place)?.reward ?? [];
  }

  /** Returns the ranked players, rank 1 first. */
  list(context: EventContext): RankedPlayer[] {
    const { player: asker } = context;
    const scored = asker.world
      .allPlayers()
      .filter(({ serverId }) => this.rules.isForAll || serverId === asker.serverId)
      .map(player => ({ player, score: this.scoreOf(context.of(player)) }))
      .filter(({ score }) => score > 0)
      .sort((a, b) => b.score - a.score);
    let place = 1;
    return scored.flatMap(entry => {
      // Ranks stay free if nobody reaches their minimum score.
      while ((this.rowOf(place)?.limit ?? 0) > entry.score) place++;
      return this.rowOf(place) ? { ...entry, place: place++ } : [];
    });
  }

  scoreOf(context: EventContext): number {
    return isBot(context.player) ? this.scoreOfBot(context) : this.scoreIn(context).number;
  }

  private scoreOfBot({ player, run }: EventContext): number {
    const { perDay = paidPerDay, daysAfter = 0 } = this.rules;
    const number = -player.accountId;
    const kind = Math.floor(number + run.start / secondsPerDay);
    // Step through the daily scores. It differs between bots, so that few of them have the same total.
    const habit = Math.floor(number / perDay.length);
    const days = Math.min(dayOf(run, player.world), run.activity.days - daysAfter);
    let score = 0;
    for (let day = 0; day < days; day++) score += perDay[(kind + day * habit) % perDay.length];
    return score;
  }

  private scoreIn(context: EventContext): { number: number } {
    return context.state('score', () => ({ number: 0 }));
  }

  private rowOf(place: number): RankTier | undefined {
    return tierOf(this.rows, place);
  }
}

/** Returns a ranked player in the form that clients expect. */
export function entryOf({ player, score, place }: RankedPlayer): Body<CmdRankDataInfo> {
  const { serverId, role } = player;
  const { name: serverName } = servers.find(({ id }) => id === serverId) ?? {};
  return {
    info: playerCard(player).info,
    playerScore: score,
    power: role.power,
    extInfo: JSON.stringify({ infactRank: place, rank: place, serverId, serverName }),
  };
}
