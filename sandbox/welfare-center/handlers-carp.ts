/*
 * Runs a weekend lottery for each server, and a paid draw for goods beside it. Buying the offer
 * adds a player to the server's shared pond. No timer ends the lottery: `pondOf` picks the winner
 * and replaces old ponds as a side effect of being called. `afterRequest` therefore calls it too,
 * so that a request of any kind moves the lottery on. What each player last heard of the state is
 * stored apart from the pond, so that a change is pushed to them once.
 */
import { RechargeType } from '#app/enum/recharge';
import { CmdRedPointType, CmdWeekendCarpState } from '#app/generated/enums';
import type { Goods } from '#app/ref/row-shapes';
import { weekendAt } from '#features/welfareCenter/weekend';
import type { Int64 } from '#framework/proto/int64';
import { day } from '#sandbox/core/durations';
import { playerState, sharedState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { handlers } from '#sandbox/core/rules';
import { rows, settingsOf } from '#sandbox/core/tables';
import type { World } from '#sandbox/core/world';
import { pickByWeight } from '#sandbox/economy/draws';
import type { OfferKinds } from '#sandbox/economy/offers';
import type { Displays } from '#sandbox/events/activities';
import { updateDisplay } from '#sandbox/events/displays';
import { sendMail } from '#sandbox/mail/mails';
import { isBot } from '#sandbox/people/presence';
import { setBadge } from '#sandbox/red-dot/badges';

/** A server's weekend lottery. */
interface Pond {
  /** Start of the weekend in milliseconds. */
  weekend: number;
  /**
   * May hold a player twice. That doesn't raise the chance, because the draw goes through players
   * and not purchases.
   */
  buyers: Int64[];
  /** The winner's name. `undefined` before the draw, empty if nobody took part. */
  winner?: string;
  records: { nickname: string; reward: Goods[]; time: number }[];
}

const maxRecords = 50;
/** One in this many bots takes part. */
const rarity = 5;

const ponds = sharedState('carpPonds', () => ({}) as Record<number, Pond | undefined>);
/**
 * The state last pushed to the player.
 */
const lastState = playerState('carpState', () => ({ state: 0 }));

export const displays: Displays = {
  WeekendFish({ world }) {
    const { drawing, end } = weekendAt(world.now);
    return world.now < drawing ? { endTime: end / 1000 } : undefined;
  },
};

export const offers: OfferKinds = {
  [RechargeType.JinLi]: {
    round({ world }) {
      const { start, drawing } = weekendAt(world.now);
      return world.now < drawing ? { round: 1, start: start / 1000, end: drawing / 1000 } : undefined;
    },
    sold: player => void pondOf(player).buyers.push(player.id),
  },
};

export default handlers({
  CmdWeekendCarpInfoReqMsg: player => ({
    state: stateAt(player.world.now),
    winner: pondOf(player).winner,
    endTime: weekendAt(player.world.now).drawing / 1000,
  }),

  CmdWeekendCarpDrawReqMsg(player) {
    player.pay(setting('carpDrawCost'));
    const { itemId, amount } = pickByWeight(player.world.random, rows('weekendCarpDrawRef').rows);
    const reward = [{ refId: itemId, number: amount }];
    const pond = pondOf(player);
    const record = { nickname: player.role.nickname, reward, time: player.world.seconds };
    // Newest first: with 50 records stored, a new one pushes out the oldest.
    pond.records = [record, ...pond.records].slice(0, maxRecords);
    return { reward: player.gain(reward) };
  },

  CmdWeekendCarpRecordReqMsg: player => ({
    record: pondOf(player).records.map(({ reward, ...record }) => ({
      ...record,
      reward: { tlCmdGoods: reward },
    })),
  }),
});

export function afterRequest(player: Player): void {
  const [{ refId, number }] = setting('carpDrawCost');
  // The badge shows how many draws the player can afford: 25 items at a price of 10 give 2.
  setBadge(player, CmdRedPointType.weekendCarp, Math.floor(player.count(refId) / number));
  // Called for its side effect. It must come before the return below, since a draw can be due
  // although this player's state hasn't changed.
  pondOf(player);
  const state = stateAt(player.world.now);
  if (lastState(player).state === state) return;
  lastState(player).state = state;
  player.push('CmdWeekendCarpStateChangeBC', { state });
  updateDisplay(player, 'WeekendFish');
}

function stateAt(moment: number): CmdWeekendCarpState {
  const { drawing, end } = weekendAt(moment);
  if (moment >= end) return CmdWeekendCarpState.CLOSE;
  return moment < drawing ? CmdWeekendCarpState.OPEN : CmdWeekendCarpState.FINISH;
}

/** A server's current lottery. Draws the winner on the first request after the closing time. */
function pondOf({ world, serverId }: Player): Pond {
  const all = ponds(world);
  const { start, drawing } = weekendAt(world.now);
  const last = all[serverId];
  // An old pond has to be drawn before it is replaced below, or its buyers would be lost. `??=`
  // limits this to one draw per pond, as an empty name is a result too.
  if (last && (last.weekend < start || world.now >= drawing)) last.winner ??= draw(world, serverId, last);
  const pond = last?.weekend === start ? last : { weekend: start, buyers: [], records: [] };
  all[serverId] = pond;
  return pond;
}

function draw(world: World, serverId: number, { weekend, buyers }: Pond): string {
  const anglers = world.allPlayers().filter(player => {
    // Compares day number and account modulo 5: on day 20000, account -5 takes part (20005 % 5 =
    // 0) and account -7 doesn't (20007 % 5 = 2). A week later the day number has moved by 7, so it
    // is another fifth of the bots.
    const isLucky = isBot(player) && (Math.floor(weekend / day) - player.accountId) % rarity === 0;
    return player.serverId === serverId && (isLucky || buyers.includes(player.id));
  });
  // The empty name, unlike `undefined`, keeps `pondOf` from drawing again.
  if (!anglers.length) return '';
  const winner = world.random.pick(anglers);
  sendMail(winner, {
    title: '周末锦鲤',
    content: '恭喜主公成为本期锦鲤，大奖随信奉上。',
    goods: setting('carpReward'),
  });
  return winner.role.nickname;
}

const setting = settingsOf('weekendCarpConfigRef');
