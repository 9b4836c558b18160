/*
 * Turns the war state into message bodies for the client without changing it. The state holds
 * players by id only, so names, power and line-ups are looked up in the world at the time of the
 * request. They show the player as of now, not as of the attack. A player who can't be found
 * yields missing or empty fields instead of an error.
 */
import type {
  CmdGuildwarCSGuild,
  CmdGuildwarCSPlayer,
  CmdGuildwarDefRecord,
  CmdGuildwarGuildInfo,
  CmdGuildwarLog,
  CmdGuildwarPlayerItem,
  CmdMonsterVO,
  CmdRankInfoCSRspMsg,
} from '#app/generated/messages';
import type { Int64 } from '#framework/proto/int64';
import type { Body } from '#framework/proto/messages';
import { escapeMarkup } from '#platform/text/markup';
import { defendingArmy } from '#sandbox/battle/armies';
import { servers } from '#sandbox/core/servers';
import { getRow, rows } from '#sandbox/core/tables';
import type { World } from '#sandbox/core/world';
import { playerCard } from '#sandbox/people/player-card';
import { warTeam } from './attacks';
import { type Attack, type Fighter, type Front, rankedFighters, type Side, starsOf, storm } from './war';

const red = (text: string): string => `[color=#B02A20]${text}[/color]`;

/**
 * An unknown server gives an empty name.
 */
const serverName = (id: number): string => servers.find(server => server.id === id)?.name ?? '';

/**
 * `star` counts what this side has taken, which `starsOf` sums from the losses of the other side's
 * strongholds.
 */
export function guildCard(front: Front, side: Side): Body<CmdGuildwarCSGuild> {
  return { id: side.guild, guildName: side.name, star: starsOf(front, side), grade: side.grade };
}

export function opponentMessage({ guild, name, serverId }: Side): Body<CmdGuildwarGuildInfo> {
  return { id: guild, guildName: name, serverName: serverName(serverId) };
}

export function countersMessage({ used, lost, held }: Fighter): Body<CmdGuildwarCSPlayer> {
  return { challengeTimes: used, failBeAttackTimes: lost, defendSuccessTimes: held };
}

/**
 * `star` is the number of stars this stronghold has lost, so 0 means untouched. The points come
 * from the rows of the ordinary difficulties: returning an empty list inside `flatMap` drops the
 * `storm` row.
 */
export function strongholdMessage(
  world: World,
  { guild, serverId }: Side,
  { id, star, held }: Fighter,
): Body<CmdGuildwarPlayerItem> {
  const role = world.findPlayer(id)?.role;
  return {
    playerId: id,
    playerName: role?.nickname,
    power: role?.power,
    serverName: serverName(serverId),
    guildId: guild,
    star,
    defSuccessTimes: held,
    point: rows('guildwarPointRef').rows.flatMap(({ refId, point }) => (refId === storm ? [] : point)),
  };
}

/** The heroes of a player's war team. */
export function lineUp(world: World, id: Int64): CmdMonsterVO[] {
  const player = world.findPlayer(id);
  return player ? defendingArmy(player, warTeam).heroes.map(({ hero }) => hero) : [];
}

/** The log entry of an attack. */
export function logMessage(world: World, front: Front, attack: Attack): Body<CmdGuildwarLog> {
  const { time, attacker, defender, way, isWon, stars } = attack;
  // Names are escaped before `red` adds its tags. That keeps brackets in a nickname from acting as
  // markup, and the other order would escape the colour tags too.
  const [who, whom] = [attacker, defender].map(id =>
    red(escapeMarkup(world.findPlayer(id)?.role.nickname ?? '')),
  );
  // Searches the fighters of the draw rather than the player's present guild, so the entry keeps
  // its guild after the attacker leaves.
  const guild = front.sides.find(({ fighters }) => fighters.some(({ id }) => id === attacker))?.name;
  const { name } = getRow('guildwarPointRef', way);
  // A win with 0 stars is told as a raised siege bonus, a win with 3 as three stars taken, and a
  // defeat as a failed attack.
  const end = !isWon ? '未能攻破' : stars ? `夺得${stars}颗星` : '攻城增益提升一级';
  return { time, msg: `【${guild}】${who}进攻${whom}的据点（${name}），${end}` };
}

/**
 * `info` shows the attacker's war team as it is when the record is requested. The battle itself is
 * found through `battleId`.
 */
export function recordMessage(world: World, attack: Attack): Body<CmdGuildwarDefRecord> {
  const { time, attacker, defender, way, isWon, battleId } = attack;
  const role = world.findPlayer(attacker)?.role;
  return {
    time,
    playerId: attacker,
    playerName: role?.nickname,
    power: role?.power,
    pointRefId: way,
    battleId,
    info: lineUp(world, attacker),
    winPlayerId: isWon ? attacker : defender,
  };
}

/** Ranks players of all servers by the stars that they won. */
export function ranking(world: World, own: Int64, length: number): Omit<Body<CmdRankInfoCSRspMsg>, 'type'> {
  const heroes = rankedFighters(world);
  // The place is sought in the full ranking, so players beyond `length` still learn their rank.
  // Index 0 becomes rank 1. Players without points aren't ranked: they get rank -1, score 0 and no
  // `extInfo`.
  const place = heroes.findIndex(({ player }) => player.id === own);
  const extInfo = ({ stars, points }: Fighter) => JSON.stringify({ star: stars, point: points });
  return {
    rankInfos: heroes.slice(0, length).map(({ player, fighter }) => ({
      info: playerCard(player).info,
      playerScore: fighter.stars,
      power: player.role.power,
      extInfo: extInfo(fighter),
    })),
    myRank: place < 0 ? -1 : place + 1,
    myScore: heroes[place]?.fighter.stars ?? 0,
    extInfo: heroes[place] && extInfo(heroes[place].fighter),
    totalSize: heroes.length,
  };
}
