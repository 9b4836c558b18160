import type { Player } from '#sandbox/core/player';
import { sendMail } from '#sandbox/mail/mails';
import { isBot } from '#sandbox/people/presence';
import { takeIncome } from './incomes';
import { minerOf } from './miners';
import { type MineOwnership, type MineSeason, mineSetting, minesOf, ownMine, siteOf } from './mines';

/** Gives a mine to a player, who loses the previous one but keeps its income. */
export function occupy(player: Player, season: MineSeason, id: number, time: number): void {
  const old = ownMine(season, player);
  if (old) {
    delete season.holds[old.id];
    season.abandoned[old.id] = time;
  }
  season.holds[id] = newHold(player, time);
  if (isBot(player)) return;
  const miner = minerOf(player);
  miner.best = Math.max(miner.best, siteOf(id).level);
}

const newHold = ({ id: owner }: Player, time: number): MineOwnership => ({
  owner,
  since: time,
  wall: mineSetting('wallValue'),
  begun: time,
  counted: time,
});

/** Removes a player from a mine. The player moves to a free mine one level below. Returns whether there was one. */
export function driveOut(player: Player, season: MineSeason, id: number, time: number): boolean {
  const { zone, level } = siteOf(id);
  delete season.holds[id];
  const refuge = level > 1 && minesOf(zone, level - 1).find(other => !season.holds[other]);
  if (!refuge) return false;
  season.holds[refuge] = newHold(player, time);
  return true;
}

/** Sends a player the unclaimed income by mail and returns it. */
export function sendIncome(player: Player, season: MineSeason, reason: string) {
  const goods = takeIncome(season, player.id);
  if (goods.length) {
    sendMail(player, { title: '矿场收益', content: `${reason}，尚未领取的收益如数奉上。`, goods });
  }
  return goods;
}
