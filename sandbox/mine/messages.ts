/*
 * Turns the season's state into the message bodies that the client reads about mines, levels and
 * miners. Nothing here counts income or moves bots: the functions report what is stored, so
 * callers have to bring the season up to date first. The same body of a player's own mine and
 * income serves both as part of an answer and as a push.
 */
import { CmdMineItemStatus } from '#app/generated/enums';
import type { CmdMine, CmdMineCSPlayer, CmdMineLevel, CmdServerPlayerInfo } from '#app/generated/messages';
import type { Body } from '#framework/proto/messages';
import type { Player } from '#sandbox/core/player';
import { getRow } from '#sandbox/core/tables';
import { guildsOf, leaderOf } from '#sandbox/guild/guild';
import { playerCard } from '#sandbox/people/player-card';
import { guildNumber, incomeOf } from './incomes';
import {
  collectTime,
  isSpecial,
  type MineSeason,
  mineSetting,
  minesOf,
  ownMine,
  type Site,
  siteOf,
} from './mines';

export function mineInfo({ world }: Player, season: MineSeason, id: number): Body<CmdMine> {
  const { zone, level } = siteOf(id);
  // A mine that nobody holds has no entry here. It is reported with a full wall, an occupation
  // time of 0 and the normal status.
  const hold = season.holds[id];
  const owner = hold && world.findPlayer(hold.owner);
  return {
    id,
    zoneId: zone,
    level,
    refId: level,
    info: owner && serverPlayerInfo(owner),
    wallValue: hold?.wall ?? mineSetting('wallValue'),
    occupyTime: hold?.since ?? 0,
    status: hold?.fallen ? CmdMineItemStatus.fall : CmdMineItemStatus.normal,
  };
}

export function serverPlayerInfo(player: Player): Body<CmdServerPlayerInfo> {
  const { info, guildName, serverId, power } = playerCard(player);
  return { basicInfo: info, guildId: player.role.guildId, guildName, serverId, power };
}

/** The player's own mine and income. */
export function minerInfo(player: Player, season: MineSeason) {
  const own = ownMine(season, player);
  return { my: own && mineInfo(player, season, own.id), myPlayer: digInfo(player, season) };
}

/**
 * Income is kept by player, not by mine, so a player without a mine can still have some to show.
 * Amounts below one whole unit don't appear, and without any whole amount the reward is left out.
 */
export function digInfo(player: Player, season: MineSeason): Body<CmdMineCSPlayer> {
  const own = ownMine(season, player);
  const income = incomeOf(season, player.id);
  return {
    mineId: own?.id,
    collectTime: own && collectTime(own.hold, player.world.seconds),
    collectReward: income.length ? { tlCmdGoods: income } : undefined,
  };
}

/** Notifies a player of a change to the player's mine. */
export function notifyMiner(player: Player, season: MineSeason): void {
  player.push('CmdMinePlayerBC', minerInfo(player, season));
}

export function levelInfo(
  player: Player,
  season: MineSeason,
  { zone, level }: Pick<Site, 'zone' | 'level'>,
): Body<CmdMineLevel> {
  const { world } = player;
  const all = minesOf(zone, level);
  // Has one entry for each occupied mine whose owner is found; the empty array makes flatMap drop
  // the others. Its length is therefore the number of occupied mines.
  const holders = all.flatMap(id => world.findPlayer(season.holds[id]?.owner ?? 0) ?? []);
  return {
    level,
    occupy: holders.length,
    limit: all.length,
    huge: !!getRow('mineLevelRef', level).huge,
    special: isSpecial(season, { zone, level }),
    guildNumber: guildNumber(player, season, zone, level),
    ...strongestGuild(holders),
  };
}

/** The guild that holds the most mines of a level. */
function strongestGuild(holders: readonly Player[]): Partial<Body<CmdMineLevel>> {
  // Owners without a guild have 0 as `guildId` and are dropped here, so they can't win as a guild
  // of their own.
  const ids = holders.flatMap(({ role }) => role.guildId || []);
  const countOf = (id: number) => ids.filter(other => other === id).length;
  // The sort is stable, so on a tie the guild whose mine has the lower place wins. Ids 7, 5, 5
  // give 5, but 7, 5, 5, 7 give 7. Without any guild, `first` is undefined and the message gets no
  // guild fields.
  const [first] = ids.toSorted((one, other) => countOf(other) - countOf(one));
  const world = holders[0]?.world;
  const guild = world && guildsOf(world).find(({ id }) => id === first);
  const leader = guild && world.findPlayer(leaderOf(guild).id);
  return guild
    ? { guildId: guild.id, guildName: guild.name, guildPresidentHead: String(leader?.role.avatarId ?? '') }
    : {};
}
