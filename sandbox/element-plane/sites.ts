/*
 * Stores which stages of the ruins each player has cleared and decides whether a site can be
 * entered. The `refId` of a site is also the `fightType` of its stages, which is how `stagesIn`
 * finds them. The list of cleared stages holds no duplicates, so its length can serve as the
 * player's ranking score.
 */
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import type { StageRow } from '#app/ref/rows/battle';
import { isOpenOn } from '#features/elementPlane/open-days';
import { playerState } from '#sandbox/core/feature-state';
import { isFunctionOpen } from '#sandbox/core/open-functions';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { getRow, rows } from '#sandbox/core/tables';
import { isBot } from '#sandbox/people/presence';
import { maxPowerShare } from '#sandbox/people/strength';

const progress = playerState('ruins', () => ({ cleared: [] as number[] }));

export const sites = rows('elementPlaneRef').rows.map(({ refId }) => refId);

export const stagesIn = (site: number): readonly StageRow[] =>
  rows('stageRef_19').where('fightType', site)?.rows ?? [];

export const isCleared = (player: Player, stageRefId: number): boolean =>
  progress(player).cleared.includes(stageRefId);

export function clear(player: Player, stageRefId: number): void {
  if (!isCleared(player, stageRefId)) progress(player).cleared.push(stageRefId);
}

export const areRuinsOpen = (player: Player): boolean =>
  isFunctionOpen(player, eCARD_FUNCTION_TYPE.ElementPlane);

/** Refuses the request unless the site is open to the player today. */
export function checkSite(player: Player, site: number): void {
  if (!areRuinsOpen(player)) refuse('功能未开启');
  if (!isOpenOn(getRow('elementPlaneRef', site), player.world.now)) refuse('未到开启时间');
}

/** Returns how many stages a player has cleared. For bots, the number is estimated from their power. */
export function clearedStages(player: Player): number {
  if (!isBot(player)) return progress(player).cleared.length;
  if (!areRuinsOpen(player)) return 0;
  const within = rows('stageRef_19').rows.filter(({ pow = 0 }) => pow <= player.role.power * maxPowerShare);
  // Depends only on `accountId`, so a bot's share stays the same between calls. The remainder
  // keeps the sign of its dividend: negative ids give 0 to 42 and thus shares from 0.55 to 0.97.
  // Id -1 gives (55 + 29) / 100 = 0.84, which is 8 of 10 stages.
  const diligence = (55 + ((-player.accountId * 29) % 43)) / 100;
  return Math.floor(within.length * diligence);
}
