import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import type { RefRow } from '#app/ref/ref-rows';
import type { Int64 } from '#framework/proto/int64';
import { dailyState, playerState } from '#sandbox/core/feature-state';
import { isFunctionOpen } from '#sandbox/core/open-functions';
import type { Player } from '#sandbox/core/player';
import { rows } from '#sandbox/core/tables';
import { isBot } from '#sandbox/people/presence';
import { arenaSetting, fightersOf, rankOf, standingOf } from './standings';

/** A fight in a player's history. */
interface Fight {
  attacker: Int64;
  defender: Int64;
  isWon: boolean;
  /** Empty for fights without a replay. */
  battleId: string;
  /** In milliseconds. */
  time: number;
  /** Points that the player won or lost. */
  change: number;
}

const maxFights = 30;

/** The player's data for the current season. */
export const arenaProgress = playerState('arena', () => ({
  fights: 0,
  totalFights: 0,
  boxes: [] as number[],
  targets: [] as Int64[],
  skipsBattles: false,
  history: [] as Fight[],
}));

/** Today's free fights, tickets and praised players. */
export const arenaDay = dailyState('arenaDay', () => ({ free: 0, tickets: 0, liked: [] as Int64[] }));

export const isArenaOpen = (player: Player): boolean =>
  isFunctionOpen(player, eCARD_FUNCTION_TYPE.LEITAIPAIMING);

export const freeFights = (player: Player): number =>
  Math.max(arenaSetting('plFreeTimes') - arenaDay(player).free, 0);

/** Returns the boxes that the player has reached but not opened. */
export function closedBoxes(player: Player): RefRow<'pLBoxRewardRef'>[] {
  const { fights, boxes } = arenaProgress(player);
  return rows('pLBoxRewardRef').rows.filter(
    ({ refId, challengeNum }) => fights >= challengeNum && !boxes.includes(refId),
  );
}

/** Adds a fight to the player's history. Bots have none. */
export function recordFight(player: Player, fight: Fight): void {
  if (isBot(player)) return;
  const { history } = arenaProgress(player);
  history.unshift(fight);
  history.length = Math.min(history.length, maxFights);
}

/** Opponents are chosen from `breadth` players, the first of whom is `reach` ranks above the player. */
const reach = 7;
const breadth = 10;
const parts = [2, 1, 0];

/** Selects three opponents for the player: one from each third of the range, the weakest first. */
export function findTargets(player: Player): void {
  const others = fightersOf(player).filter(other => other !== player);
  const own = rankOf(player);
  const place = own === -1 ? others.length : own - 1;
  const first = Math.max(Math.min(place - reach, others.length - breadth), 0);
  const near = others.slice(first, first + breadth);
  const size = near.length / parts.length;
  const choices = parts.map(part => near.slice(Math.round(part * size), Math.round((part + 1) * size)));
  arenaProgress(player).targets = choices
    .filter(choice => choice.length)
    .map(choice => player.world.random.pick(choice).id);
}

/** Returns a fighter in the form that the arena's lists use. */
export function arenaCard(fighter: Player, viewer: Player, rank = rankOf(fighter)) {
  const { id, role } = fighter;
  const { nickname, level, avatarId, avatarFrameId, bodyRefId, vipLevel, guildName, power } = role;
  const { points, likes } = standingOf(fighter);
  return {
    playerId: id,
    rank,
    nickname,
    level,
    avatarRefId: avatarId,
    avatarFrameRefId: avatarFrameId,
    bodyRefId,
    vipLevel,
    guildName,
    guardPower: power,
    points,
    like: likes,
    liked: arenaDay(viewer).liked.includes(id),
  };
}
