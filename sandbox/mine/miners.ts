import type { Goods } from '#app/ref/row-shapes';
import { itemColour } from '#app/utils/item-colour';
import { goodsTemplate, logText, MINELOG_STATE, type MineLogDetail } from '#features/mine/log-text';
import type { Int64 } from '#framework/proto/int64';
import { StringUtil } from '#framework/string-util';
import { dailyState, playerState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { findGoods } from '#sandbox/economy/goods';
import { systemEffect } from '#sandbox/economy/privileges';
import { recover } from '#sandbox/economy/recovery';
import { isBot } from '#sandbox/people/presence';
import { mineSetting } from './mines';

interface LogEntry {
  kind: MINELOG_STATE;
  text: string;
  /** Time in seconds. */
  time: number;
  /** Battle and opponent for the revenge link. */
  link?: { targetPlayerId: Int64; battleId: string };
}

const maxLogEntries = 100;

export const minerOf = playerState('miner', () => ({
  /** The highest level at which the player has ever held a mine. */
  best: 0,
  /** Used energy, and the time of the last recovery in seconds. */
  spent: 0,
  recovered: 0,
  notes: [] as LogEntry[],
  unread: 0,
}));

export const energyBought = dailyState('mine energy', () => ({ times: 0 }));

const maxEnergy = (player: Player): number =>
  mineSetting('energyInit') + systemEffect(player, 'mineEnergyLimit');

export function energyOf(player: Player): { energy: number; energyNextTime: number } {
  const miner = minerOf(player);
  const interval = mineSetting('energyRecover');
  recover(miner, interval, player.world.seconds);
  return {
    energy: Math.max(maxEnergy(player) - miner.spent, 0),
    energyNextTime: miner.spent ? miner.recovered + interval : 0,
  };
}

interface LogOptions {
  /** Time in seconds. Default: now. */
  time?: number;
  /** Adds a link to the battle's replay. */
  battleId?: string;
  /** Adds a link for revenge on this player. */
  robber?: Int64;
  more?: string;
}

/** Adds an entry to a player's log. */
export function addToLog(
  player: Player,
  kind: MINELOG_STATE,
  detail: MineLogDetail,
  { time = player.world.seconds, battleId = '', robber, more = '' }: LogOptions = {},
): void {
  if (isBot(player)) return;
  const miner = minerOf(player);
  const [template = '', ...values] = logText(kind, detail, listOf) ?? [];
  // The client adds the link for revenge itself.
  const text = StringUtil.format(template, ...values).replace('【复仇】', '') + more + replayOf(battleId);
  const link = robber ? { targetPlayerId: robber, battleId } : undefined;
  miner.notes = [...miner.notes, { kind, text, time, link }].slice(-maxLogEntries);
  // Only attacks by others count as unread.
  if (kind === MINELOG_STATE.OCCUPIED) miner.unread++;
}

const replayOf = (battleId: string): string =>
  battleId && ` [u][color=#01b326][url=event:goto*${battleId}*]回放[/url][/color][/u]`;

const listOf = (goods: readonly Goods[]): string =>
  goods
    .map(({ refId, number }) => {
      const { name = '', order = 1 } = findGoods(refId) ?? {};
      return StringUtil.format(goodsTemplate, itemColour(order), name, number);
    })
    .join('');
