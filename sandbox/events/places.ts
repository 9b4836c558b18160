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

/** The reward of a range of places, for those who have done enough. */
export interface EventPlace {
  min: number;
  max: number;
  reward: readonly Goods[];
  /** The least that these places take. */
  limit?: number;
}

interface PlaceRules {
  /** Players of all servers are ranked together. */
  isForAll?: boolean;
  /** What counts, as it is written down with `countAction`: without it what was paid, 10 for each yuan. */
  action?: string;
  /** How much of that the people of a server do in a day. They are of several kinds. */
  perDay?: readonly number[];
  /** On so many last days nothing counts any more: everybody sees who has won. */
  daysAfter?: number;
}

/** Some people pay a little every day, and few of them much. */
const paidPerDay = [0, 0, 60, 0, 300, 0, 0, 680, 0, 120, 0, 980, 0, 60, 0, 480, 0];

/** Who has paid most while an activity runs, or done most of something else. The rewards come in letters when it is over. */
export const places = (rows: readonly EventPlace[], rules?: PlaceRules): Places => new Places(rows, rules);

interface Placed {
  player: Player;
  score: number;
  place: number;
}

export class Places extends EventTable<EventPlace> {
  constructor(
    rows: readonly EventPlace[],
    private readonly rules: PlaceRules = {},
  ) {
    super(rows);
  }

  override update(context: EventContext): void {
    const { action: deed = 'recharge' } = this.rules;
    const { player, run } = context;
    const done = (since: number) => actionsSince(player, deed, since * 1000);
    this.scoreIn(context).number = done(run.start) - done(this.endOf(run));
  }

  /** When the places are settled, in seconds. */
  endOf({ start, end }: Run): number {
    return Math.max(end - (this.rules.daysAfter ?? 0) * secondsPerDay, start);
  }

  override unclaimedRewards(context: EventContext): readonly Goods[] {
    const { place = 0 } = this.list(context).find(({ player }) => player === context.player) ?? {};
    return this.rowOf(place)?.reward ?? [];
  }

  /** Those who have a place, the first one first. */
  list(context: EventContext): Placed[] {
    const { player: asker } = context;
    const scored = asker.world
      .allPlayers()
      .filter(({ serverId }) => this.rules.isForAll || serverId === asker.serverId)
      .map(player => ({ player, score: this.scoreOf(context.of(player)) }))
      .filter(({ score }) => score > 0)
      .sort((a, b) => b.score - a.score);
    let place = 1;
    return scored.flatMap(entry => {
      // A place stays free when nobody has done enough for it.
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
    // He who does much today may do little tomorrow: hardly two of them do the same.
    const habit = Math.floor(number / perDay.length);
    const days = Math.min(dayOf(run, player.world), run.activity.days - daysAfter);
    let score = 0;
    for (let day = 0; day < days; day++) score += perDay[(kind + day * habit) % perDay.length];
    return score;
  }

  private scoreIn(context: EventContext): { number: number } {
    return context.state('score', () => ({ number: 0 }));
  }

  private rowOf(place: number): EventPlace | undefined {
    return tierOf(this.rows, place);
  }
}

/** As clients are told of who has a place. */
export function entryOf({ player, score, place }: Placed): Body<CmdRankDataInfo> {
  const { serverId, role } = player;
  const { name: serverName } = servers.find(({ id }) => id === serverId) ?? {};
  return {
    info: playerCard(player).info,
    playerScore: score,
    power: role.power,
    extInfo: JSON.stringify({ infactRank: place, rank: place, serverId, serverName }),
  };
}
