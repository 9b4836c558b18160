import { tierOf } from '#app/utils/tier-of';
import type { Int64 } from '#framework/proto/int64';
import type { Player } from '#sandbox/core/player';
import type { World } from '#sandbox/core/world';
import { sendMail } from '#sandbox/mail/mails';
import { isBot } from '#sandbox/people/presence';
import { arenaDay } from '../arena-progress';
import { standingOf } from '../standings';
import { tournamentData } from './bets';
import { allServers, type ServerScope, tournamentSetting } from './calendar';
import { findContestant } from './contestants';
import { type Tournament, tournamentOf } from './tournament';

/** Returns the three best of the last season. */
export function winners(world: World, scope: ServerScope, { results }: Tournament, viewer?: Player) {
  return results.slice(0, 3).map(({ id }, at) => {
    const { nickname, level, avatarId, avatarFrameId, bodyRefId } = findContestant(world, id, scope);
    const look = { nickname, level, avatarId, avatarFrameId, bodyRefId };
    return { playerId: id, rank: at + 1, ...look, ...praise(world, id, viewer) };
  });
}

/**
 * Returns how often a contestant was praised, and whether the viewer has done so today. For contestants from the table,
 * only the viewer's praise counts.
 */
export function praise(world: World, id: Int64, viewer?: Player): { like: number; liked: boolean } {
  const liked = !!viewer && arenaDay(viewer).liked.includes(id);
  const player = world.findPlayer(id);
  return { like: player ? standingOf(player).likes : Number(liked), liked };
}

/** Returns whether a player can see this contestant in one of the tournaments. */
export function isInTournament({ world, serverId }: Player, id: Int64): boolean {
  return [serverId, allServers].some(scope => {
    const { entrants, results } = tournamentOf(world, scope);
    return entrants.includes(id) || results.some(result => result.id === id);
  });
}

/**
 * Mails rewards for ranks.
 *
 * @param sent end of the season, in seconds: it may be some time ago
 */
export function rewardResults(world: World, scope: ServerScope, { results }: Tournament, sent: number): void {
  const name = scope === allServers ? '跨服九州逐鹿' : '九州逐鹿';
  const tiers = tournamentSetting('rankReward');
  for (const [at, { id }] of results.entries()) {
    const player = world.findPlayer(id);
    if (!player || isBot(player)) continue;
    const rank = at + 1;
    const { bestRank } = tournamentData(player);
    bestRank[scope] = Math.min(bestRank[scope] ?? rank, rank);
    const tier = tierOf(tiers, rank);
    const content = `本届${name}已经落幕，主公名列第${rank}名，特奉上奖励。`;
    if (tier) sendMail(player, { title: `${name}奖励`, content, goods: tier.reward, sent });
  }
}
