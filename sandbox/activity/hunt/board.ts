/*
 * Runs the boards of the treasure hunt, from the price of a draw to the list of recent winners.
 * `draw` checks the request, takes the price, counts the draws and then picks prizes one at a
 * time, while `info` reports the resulting state. That state has three lifetimes: draws and the
 * free draw last a day, a player's prizes belong to the run, and the winners are shared by the
 * world until another run begins.
 */
import { Currency } from '#app/enum/goods';
import { TreasureType } from '#app/generated/enums';
import type { CmdGoodsList, CmdTreasureInfoVO } from '#app/generated/messages';
import {
  type HuntKind,
  huntKinds,
  isOfKind,
  oddsOf,
  type Prize,
  type Site,
} from '#features/activity/hunt/kinds';
import type { Body } from '#framework/proto/messages';
import { dailyState, sharedState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { rows, settingsOf } from '#sandbox/core/tables';
import { pickByWeight } from '#sandbox/economy/draws';
import { type EventContext, EventTable } from '#sandbox/events/event-table';
import { botsOf } from '#sandbox/people/bots';

/**
 * An entry in the list of winners. `treasureRewardGroupRefId` holds the `refId` of the prize.
 */
interface Find {
  nickname: string;
  treasureRewardGroupRefId: number;
}

/**
 * Other numbers of draws are refused, which also rules out zero, negative and fractional ones.
 */
const drawCounts = [1, 10, 50];
/**
 * Limits both the player's own latest prizes and the shared list of winners of each kind.
 */
const maxFinds = 30;
/** Number of random prizes of bots with which each run's list begins. */
const earlyFinds = 8;

/**
 * `draws` counts by kind of board. `free` is 1 once the free draw is used, not while it is
 * available.
 */
const today = dailyState('treasureHunt', () => ({ draws: {} as Record<number, number>, free: 0 }));
/** Winners of the main prizes in the current run, the latest last. */
const news = sharedState('treasureHuntNews', () => ({ run: '', finds: {} as Record<number, Find[]> }));

const setting = settingsOf('universeTreasureConfigRef');

/** The boards on which players draw prizes during the hunt. */
export class HuntBoard extends EventTable<Site> {
  /** Returns 1 if today's free draw is left. */
  override unclaimedCount({ player }: EventContext): number {
    // The free draw counts towards the daily limit, so it can't be used any more once the limit is
    // reached.
    return Number(!today(player).free && drawsLeft(player, TreasureType.AdvancedTreasure) > 0);
  }

  info(context: EventContext, type: number): Body<CmdTreasureInfoVO> {
    const kind = kindOf(type);
    const { player } = context;
    const limited = prizesOf(kind).filter(({ rewardTimes }) => rewardTimes);
    // `index` is the prize's position among all prizes of its kind, not among the limited ones.
    // `indexOf` compares objects, so this relies on `rows` handing out the same row objects at
    // each call.
    return {
      type,
      box: limited.map(prize => ({
        index: prizesOf(kind).indexOf(prize),
        refId: prize.refId,
        surplusCount: winsLeft(context, kind, prize),
      })),
      nextResetTime: context.run.end,
      resetCount: 0,
      serverHistory: findsOf(context, kind),
      treasureRewardGroupRefId: own(context, kind).found,
      times: today(player).draws[kind] ?? 0,
      freeTimes: kind === TreasureType.AdvancedTreasure ? today(player).free : 0,
    };
  }

  /** Draws prizes. Returns them and the field of the last one. */
  draw(context: EventContext, type: number, times: number): { reward: Body<CmdGoodsList>; index: number } {
    const kind = kindOf(type);
    const { player } = context;
    const { draws } = today(player);
    if (!drawCounts.includes(times)) refuse('探宝次数有误');
    if (times > drawsLeft(player, kind)) refuse('今日探宝次数不足');
    // Both checks come first, so a refused number of draws costs nothing. The free draw passes
    // through here as well and is counted and rewarded with a coin like a paid one.
    pay(context, kind, times);
    draws[kind] = (draws[kind] ?? 0) + times;
    player.gain({ refId: setting('coin'), number: times });

    // Prizes are drawn one by one because each win can close a prize: if one with a single win
    // left comes up in the third draw, the fourth can't pick it.
    const won = Array.from({ length: times }, () => this.drawOne(context, kind));
    const reward = player.gain(won.map(({ itemId, amount }) => ({ refId: itemId, number: amount })));
    return { reward, index: prizesOf(kind).indexOf(won.at(-1)!) };
  }

  private drawOne(context: EventContext, kind: HuntKind): Prize {
    const { player } = context;
    // Prizes without wins left yield 0 and drop out. Unlimited ones yield infinity and stay.
    const open = prizesOf(kind).filter(prize => winsLeft(context, kind, prize));
    const { prize } = pickByWeight(
      player.world.random,
      open.map(prize => ({ prize, weight: oddsOf(prize, this.rows) })),
    );
    const { won, found } = own(context, kind);
    won[prize.refId] = (won[prize.refId] ?? 0) + 1;
    found.push(prize.refId);
    // Drops the oldest entries. With 31 prizes one goes; with fewer than 30 the count is negative,
    // which `splice` treats as 0.
    found.splice(0, found.length - maxFinds);
    if (prize.Subscript) {
      const finds = findsOf(context, kind);
      finds.push({ nickname: player.role.nickname, treasureRewardGroupRefId: prize.refId });
      finds.splice(0, finds.length - maxFinds);
    }
    return prize;
  }
}

/**
 * Turns the number from a request into a kind that the tables know, so the other functions needn't
 * check it.
 */
const kindOf = (type: number): HuntKind => (type in huntKinds ? (type as HuntKind) : refuse('配置不存在'));

/** Returns the number of draws left today. */
const drawsLeft = (player: Player, kind: HuntKind): number =>
  setting(huntKinds[kind].limitKey) - (today(player).draws[kind] ?? 0);

/**
 * Keeps the order of the table. The positions sent to clients refer to this list.
 */
const prizesOf = (kind: HuntKind): Prize[] =>
  rows('universeTreasureRewardRef').rows.filter(prize => isOfKind(prize, kind));

/** The player's prizes in this run: the count of each (`won`), and the latest ones in order (`found`). */
const own = (context: EventContext, kind: HuntKind) =>
  context.state(`kind${kind}`, () => ({ won: {} as Record<number, number>, found: [] as number[] }));

/**
 * A `rewardTimes` of 0 means no limit. Otherwise 3 allowed wins and 2 so far leave 1.
 */
function winsLeft(context: EventContext, kind: HuntKind, { refId, rewardTimes }: Prize): number {
  if (!rewardTimes) return Number.POSITIVE_INFINITY;
  return Math.max(rewardTimes - (own(context, kind).won[refId] ?? 0), 0);
}

/** Takes the price of draws. Diamonds replace missing keys. The first single draw of a day is free. */
function pay({ player }: EventContext, kind: HuntKind, times: number): void {
  const [{ refId, number }] = setting(huntKinds[kind].costKey);
  const needed = number * times;
  if (kind === TreasureType.LuckyTreasure) {
    player.pay({ refId, number: needed });
    return;
  }
  const day = today(player);
  // Ten draws at once don't use up the free one.
  if (times === 1 && !day.free) {
    day.free = 1;
    return;
  }
  // With 4 keys, 10 draws at one key each take the 4 keys and 6 times `keyPrice` in diamonds. With
  // enough keys the diamond part is 0.
  const owned = Math.min(player.count(refId), needed);
  player.pay([
    { refId, number: owned },
    { refId: Currency.diamonds, number: (needed - owned) * setting('keyPrice') },
  ]);
}

/**
 * Returns the stored array itself, so `drawOne` can add to it. A new run clears the lists of all
 * kinds, and each is filled again when first needed. Without bots the length is 0, so nothing is
 * picked from an empty list.
 */
function findsOf({ player, run }: EventContext, kind: HuntKind): Find[] {
  const { world, serverId } = player;
  const state = news(world);
  if (state.run !== run.id) Object.assign(state, { run: run.id, finds: {} });
  if (!state.finds[kind]) {
    const bots = botsOf(world, serverId);
    const great = prizesOf(kind).filter(({ Subscript }) => Subscript > 1);
    state.finds[kind] = Array.from({ length: bots.length && earlyFinds }, () => ({
      nickname: world.random.pick(bots).role.nickname,
      treasureRewardGroupRefId: world.random.pick(great).refId,
    }));
  }
  return state.finds[kind];
}
