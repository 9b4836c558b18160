import { TimeUtil } from '#app/utils/time-util';
import type { Int64 } from '#framework/proto/int64';
import { hour } from '#sandbox/core/durations';
import { dailyState, playerState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { systemEffect } from '#sandbox/economy/privileges';
import { recover, spend } from '#sandbox/economy/recovery';
import { isBot } from '#sandbox/people/presence';
import { roadSetting } from './road';

/** Kinds of log entries: ids of `silkRecordRef`. */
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
  /** Time in seconds. */
  time: number;
  /** Battle and opponent for the link in the entry. */
  link?: { targetPlayerId: Int64; battleId: string };
}

const maxLogEntries = 50;

export const traderOf = playerState('silk trader', () => ({
  /** Grade of the next caravan. */
  level: 1,
  /** Used transports that haven't been restored yet. */
  spent: 0,
  /** Time from which the next restoration is counted, in seconds. */
  recovered: 0,
  pickups: 0,
  /** Caravans whose goods the player has picked up. */
  pickedUp: [] as Int64[],
  /** The newest first. */
  notes: [] as LogEntry[],
  unread: 0,
}));

/** The player's counters of today. */
export const tradeOf = dailyState('silk day', () => ({
  robberies: 0,
  bought: 0,
  timesRobbed: 0,
  strikes: 0,
  /** Offerings by altar. */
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

/** Number of transports that the player can start now. */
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

/** Returns whether it is one of the daily hours in which an upgrade may raise the grade by two. */
export function isLucky({ now }: { now: number }): boolean {
  const [from, to] = roadSetting('luckHours');
  const hours = (now - TimeUtil.getNowDayZero(now)) / hour;
  return from <= hours && hours < to;
}
