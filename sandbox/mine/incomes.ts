import type { Goods } from '#app/ref/row-shapes';
import { carnivalEnd } from '#features/mine/carnival';
import type { Int64 } from '#framework/proto/int64';
import { score } from '#sandbox/contests/scores';
import type { Player } from '#sandbox/core/player';
import { findRow, getRow } from '#sandbox/core/tables';
import type { World } from '#sandbox/core/world';
import { isBot } from '#sandbox/people/presence';
import { holdsOf, isSpecial, type MineOwnership, type MineSeason, mineSetting, siteOf } from './mines';

const coin = () => findRow('sundriesRef', 'mineCoin', 'key')!.refId;

/** Adds the income of all mines up to a moment, in seconds. Call it before changing anything about them. */
export function updateIncomes(world: World, season: MineSeason, until = world.seconds): void {
  for (const { id, hold } of holdsOf(season)) {
    const owner = world.findPlayer(hold.owner);
    if (owner) digAt(owner, id, hold, season, until);
  }
}

function digAt(owner: Player, id: number, hold: MineOwnership, season: MineSeason, until: number): void {
  const [step, limit] = [mineSetting('collectStep'), mineSetting('collectTimeLimit')];
  // Bots claim their income in time, so that they have no limit.
  const full = isBot(owner) ? until : hold.begun + limit;
  const steps = Math.floor((Math.min(until, full, hold.fallen ?? until) - hold.counted) / step);
  if (steps <= 0) return;
  const bonus = bonusAt(owner, id, season);
  let share = 0;
  for (let at = 0; at < steps; at++) {
    hold.counted += step;
    const isCarnival = carnivalEnd((hold.counted - 1) * 1000) !== undefined;
    share += ((1000 + bonus + (isCarnival ? mineSetting('carnivalBonus') : 0)) / 1000) * (step / limit);
  }
  for (const { refId, number } of getRow('mineLevelRef', siteOf(id).level).tipsReward) {
    if (refId === coin()) score(season.mined, owner.id, number * share);
    if (!isBot(owner)) addIncome(season, owner.id, { refId, number: number * share });
  }
}

/** Bonus on a mine's income, in thousandths, without that of carnivals. */
function bonusAt(owner: Player, id: number, season: MineSeason): number {
  const { zone, level } = siteOf(id);
  const isGuildStrong = guildNumber(owner, season, zone, level) >= mineSetting('mainMineGuildNumberLimit');
  return (
    (isSpecial(season, { zone, level }) ? mineSetting('specialBonus') : 0) +
    (isGuildStrong ? mineSetting('guildBonus') : 0)
  );
}

function addIncome({ incomes }: MineSeason, owner: Int64, { refId, number }: Goods): void {
  incomes[owner] ??= {};
  incomes[owner][refId] = (incomes[owner][refId] ?? 0) + number;
}

/** Number of mines that the player's guild holds in a zone, or at one level of it. */
export function guildNumber(
  { world, role }: Player,
  season: MineSeason,
  zone: number,
  level?: number,
): number {
  if (!role.guildId) return 0;
  return holdsOf(season).filter(({ id, hold }) => {
    const site = siteOf(id);
    if (site.zone !== zone || (level !== undefined && site.level !== level)) return false;
    return world.findPlayer(hold.owner)?.role.guildId === role.guildId;
  }).length;
}

/** Income that a player can claim. */
export function incomeOf({ incomes }: MineSeason, owner: Int64): Goods[] {
  return Object.entries(incomes[owner] ?? {}).flatMap(([refId, number]) => {
    const whole = Math.floor(number + 1e-6);
    return whole ? [{ refId: Number(refId), number: whole }] : [];
  });
}

/** Removes and returns the income that can be claimed. Fractions remain. */
export function takeIncome(season: MineSeason, owner: Int64): Goods[] {
  const goods = incomeOf(season, owner);
  for (const { refId, number } of goods) addIncome(season, owner, { refId, number: -number });
  return goods;
}
