import { TimeUtil } from '#app/utils/time-util';
import type { Int64 } from '#framework/proto/int64';
import { hour } from '#sandbox/core/durations';
import { dailyState, playerState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { systemEffect } from '#sandbox/economy/privileges';
import { recover, spend } from '#sandbox/economy/recovery';
import { isBot } from '#sandbox/people/presence';
import { roadSetting } from './road';

/** What has happened to a player on the road: a `refId` of `silkRecordRef`. */
export enum RoadEvent {
  robbed = 1,
  defended = 2,
  hasRobbed = 3,
  wasBeaten = 4,
  arrived = 5,
  pickedUp = 6,
  escorted = 7,
}

interface LogEntry {
  event: RoadEvent;
  text: string;
  /** In seconds. */
  time: number;
  /** Where its link leads. */
  link?: { targetPlayerId: Int64; battleId: string };
}

const maxLogEntries = 50;

export const traderOf = playerState('silk trader', () => ({
  /** The grade of the next camel. */
  level: 1,
  /** Transports that were begun and have not recovered yet. */
  spent: 0,
  /** When the last one recovered, in seconds. */
  recovered: 0,
  pickups: 0,
  /** Caravans that he has picked up from. */
  pickedUp: [] as Int64[],
  /** The newest first. */
  notes: [] as LogEntry[],
  unread: 0,
}));

/** A trader's attempts of the day. */
export const tradeOf = dailyState('silk day', () => ({
  robberies: 0,
  bought: 0,
  timesRobbed: 0,
  strikes: 0,
  /** At each altar. */
  offerings: [0, 0],
}));

export function addToLog(player: Player, event: RoadEvent, text: string, more: Partial<LogEntry> = {}): void {
  if (isBot(player)) return;
  const trader = traderOf(player);
  trader.notes = [{ event, text, time: player.world.seconds, ...more }, ...trader.notes].slice(
    0,
    maxLogEntries,
  );
  trader.unread++;
}

/** How many transports he can begin now. */
export function walksLeft(player: Player): number {
  const trader = traderOf(player);
  const interval =
    (roadSetting('walkTimeRecover') * (1000 - systemEffect(player, 'silkWalkRecoverReduce'))) / 1000;
  recover(trader, interval, player.world.seconds);
  return roadSetting('walkTimesLimit') - trader.spent;
}

export const spendWalk = (player: Player): void => spend(traderOf(player), player.world.seconds);

export const robberiesLeft = (player: Player): number =>
  roadSetting('interceptTimes') + tradeOf(player).bought - tradeOf(player).robberies;

/** For some hours every day camels may rise by two grades at once. */
export function isLucky({ now }: { now: number }): boolean {
  const [from, to] = roadSetting('luckHours');
  const hours = (now - TimeUtil.getNowDayZero(now)) / hour;
  return from <= hours && hours < to;
}
