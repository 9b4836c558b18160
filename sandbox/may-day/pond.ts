/*
 * Runs a daily lottery for each server. `throwIn` takes payment for tickets, counts them in the
 * server's entry of the shared `luckyPonds` state and gives a small weighted reward for each.
 * Requests reach that entry through `today`, which notices that the day has moved on, draws
 * winners from the old tickets, mails the prizes and puts a new entry in place. The old tickets
 * are gone after that call. The total a player has used during the event is kept separately, in
 * the event state `thrown`.
 */
import { Currency, Item } from '#app/enum/goods';
import type { CmdLuckInfo, CmdLuckPlayerInfo } from '#app/generated/messages';
import type { Goods } from '#app/ref/row-shapes';
import type { Int64 } from '#framework/proto/int64';
import type { Body } from '#framework/proto/messages';
import { type GoodsPair, goodsOfPairs } from '#ref/shared/goods';
import { charcoal } from '#ref/shared/lord-goods';
import { secondsPerDay } from '#sandbox/core/durations';
import { sharedState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { pickByWeight } from '#sandbox/economy/draws';
import { type EventContext, EventTable } from '#sandbox/events/event-table';
import { sendMail } from '#sandbox/mail/mails';
import { playerCard } from '#sandbox/people/player-card';
import { isBot } from '#sandbox/people/presence';

const { diamonds } = Currency;
const { goldChest, commonVoucher, shardsOf5Stars, rareVoucher } = Item;

interface Prize {
  refId: number;
  name: string;
  /**
   * Number of draws for this prize. There are fewer winners if the guests run out.
   */
  winners: number;
  reward: readonly Goods[];
}

/**
 * Holds ids only: `prize` is a `refId`, and `info` looks the player up again, leaving out those it
 * can't find.
 */
interface Winner {
  prize: number;
  player: Int64;
}

/** A server's pond on one day of an event. */
interface PondDay {
  /**
   * Id of the event run. An entry from another run is replaced without a draw.
   */
  run: string;
  /** Start of the day, in seconds. */
  day: number;
  /** Tickets by player. */
  tickets: Record<string, number>;
  /** Winners of the previous day. */
  winners: Winner[];
}

/**
 * Keyed by server id, with one entry per server, so a new day or run overwrites the previous one.
 */
const ponds = sharedState('luckyPonds', () => ({}) as Record<number, PondDay | undefined>);

/** Maximum number of tickets per player and event. */
const maxTickets = 60;
/** One in this many bots takes part each day. */
const botsOneIn = 3;

/** Immediate rewards for a ticket. */
const instantRewards: readonly { weight: number; goods: Goods }[] = [
  { weight: 40, goods: { refId: diamonds, number: 20 } },
  { weight: 30, goods: { refId: goldChest, number: 2 } },
  { weight: 20, goods: { refId: charcoal, number: 5 } },
  { weight: 9, goods: { refId: commonVoucher, number: 2 } },
  { weight: 1, goods: { refId: diamonds, number: 666 } },
];

/**
 * A daily lottery, for the table of an activity. The chance of a player grows with the number of tickets, and nobody
 * wins twice a day. The winners are drawn on the first request of the next day.
 */
export class Pond extends EventTable<Prize> {
  constructor(
    prizes: readonly Prize[],
    private readonly ticket: number,
  ) {
    super(prizes);
  }

  override update(context: EventContext): void {
    this.today(context);
  }

  override unclaimedCount(context: EventContext): number {
    // A flag, not an amount: 12 unused tickets still count as 1, and the result is 0 once the
    // limit is used up.
    return context.player.count(this.ticket) && this.left(context) ? 1 : 0;
  }

  /** Draws the winners of the last day. The prizes are sent by mail. */
  override unclaimedRewards(context: EventContext): readonly Goods[] {
    const { player, run } = context;
    // Without this check, `today` would create an entry for a run in which this server has none
    // yet.
    if (ponds(player.world)[player.serverId]?.run === run.id) this.today(context);
    return [];
  }

  info(context: EventContext): {
    cmdLuckInfo: Body<CmdLuckInfo>;
    cmdLuckPlayerInfo: Body<CmdLuckPlayerInfo>[];
  } {
    const { tickets, winners } = this.today(context);
    const { player } = context;
    return {
      cmdLuckInfo: { todayTimes: tickets[String(player.id)] ?? 0, totalLeftTimes: this.left(context) },
      cmdLuckPlayerInfo: this.rows.map(({ refId }) => ({
        refId,
        tlCmdPlayerInfo: winners
          .filter(({ prize }) => prize === refId)
          .flatMap(winner => {
            const found = player.world.findPlayer(winner.player);
            return found ? { info: playerCard(found).info } : [];
          }),
      })),
    };
  }

  /** Uses tickets and returns the immediate rewards. */
  throwIn(context: EventContext, count: number): readonly Goods[] {
    const { player } = context;
    if (count < 1) refuse('数量错误');
    if (count > this.left(context)) refuse('剩余次数不足');
    // Payment comes after both checks and before the counters, so nothing is counted if it throws.
    player.pay({ refId: this.ticket, number: count });
    const { tickets } = this.today(context);
    tickets[String(player.id)] = (tickets[String(player.id)] ?? 0) + count;
    this.thrown(context).count += count;
    return Array.from({ length: count }, () => pickByWeight(player.world.random, instantRewards).goods);
  }

  private left(context: EventContext): number {
    return maxTickets - this.thrown(context).count;
  }

  private thrown(context: EventContext) {
    return context.state('thrown', () => ({ count: 0 }));
  }

  private today({ player: { world, serverId }, run }: EventContext): PondDay {
    const all = ponds(world);
    const last = all[serverId];
    // In seconds. After the event the day stays at `run.end`: the first call then draws the last
    // tickets if their day began earlier, and later calls find an entry with an equal day and
    // return it.
    const day = Math.min(world.today / 1000, run.end);
    if (last?.run === run.id && last.day >= day) return last;
    const winners = last?.run === run.id ? this.draw(last, world.allPlayers(), serverId) : [];
    const pond: PondDay = { run: run.id, day, tickets: {}, winners };
    all[serverId] = pond;
    return pond;
  }

  private draw({ day, tickets }: PondDay, players: readonly Player[], serverId: number): Winner[] {
    const weightOf = (player: Player) => {
      if (!isBot(player)) return tickets[String(player.id)] ?? 0;
      // Bots have no tickets, so their weight follows from the date, without randomness. A
      // difference of 12 is divisible by 3 and gives 1 + 12 % 5 = 3; with 13 the bot stays out.
      // The difference grows by one a day, so each bot returns every third day.
      const number = Math.floor(day / secondsPerDay) - player.accountId;
      return number % botsOneIn ? 0 : 1 + (number % 5);
    };
    let guests = players
      .filter(player => player.serverId === serverId)
      .map(player => ({ player, weight: weightOf(player) }))
      .filter(({ weight }) => weight);
    // Prizes are drawn in table order, so the first rows choose from the most guests. An empty
    // array from the inner callback adds no winner.
    return this.rows.flatMap(prize =>
      Array.from({ length: prize.winners }).flatMap(() => {
        if (!guests.length) return [];
        const guest = pickByWeight(guests[0].player.world.random, guests);
        // Removing the guest keeps anyone from winning a second prize in this draw.
        guests = guests.filter(other => other !== guest);
        sendPrizeMail(guest.player, prize);
        return { prize: prize.refId, player: guest.player.id };
      }),
    );
  }
}

function sendPrizeMail(player: Player, { name, reward }: Prize): void {
  // Bots do win and appear among the winners, but get no mail.
  if (isBot(player)) return;
  sendMail(player, {
    title: `幸运锦鲤：${name}`,
    content: `主公亲启：<br/>锦鲤池昨日开奖，主公喜得${name}，奖品随信奉上。`,
    goods: reward,
  });
}

const prize = (refId: number, name: string, winners: number, ...goods: GoodsPair[]): Prize => ({
  refId,
  name,
  winners,
  reward: goodsOfPairs(goods),
});

/**
 * Up to 1 + 2 + 4 = 7 winners a day. With fewer guests, the last prizes are the ones left over.
 */
export const pondPrizes: readonly Prize[] = [
  prize(1, '一等奖', 1, [diamonds, 6666], [shardsOf5Stars, 100]),
  prize(2, '二等奖', 2, [diamonds, 2888], [rareVoucher, 20]),
  prize(3, '三等奖', 4, [diamonds, 888], [commonVoucher, 20]),
];
