/*
 * Answers requests to list, rank, found and join guilds, and to read a player's own standing. The
 * list, the ranking and guildById are all limited to the player's server, so a guild elsewhere is
 * treated as nonexistent. Joining rules are left to membership, and applications to guilds led by
 * bots are passed on to simulation, whose simulateGuilds is exported here as afterRequest and
 * later carries out the planned admissions.
 */
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import type { CmdGuildRow } from '#app/generated/messages';
import type { Body } from '#framework/proto/messages';
import { isFunctionOpen } from '#sandbox/core/open-functions';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { findGuildOf, type Guild, guildOf, guildRecord, guildSetting, guildsOf, memberOf } from './guild';
import {
  applyTo,
  checkGuildName,
  checkIsFree,
  checkLength,
  checkLevelLimit,
  countApplicants,
  departuresOf,
  found,
  removeApplicant,
} from './membership';
import { planAdmission, simulateGuilds } from './simulation';

const firstIcon = 1;
const maxResults = 50;

export default handlers({
  // ---- Joining

  /** Lists the guilds of the player's server, optionally only those whose names contain a text. */
  CmdGuildListReqMsg(player, { name }) {
    // A name of only spaces trims to nothing and then matches every guild of the server.
    const wanted = name.trim();
    const guilds = guildsOf(player.world).filter(
      guild => guild.serverId === player.serverId && guild.name.includes(wanted),
    );
    return { rows: guilds.slice(0, maxResults).map(guild => rowOf(player, guild)) };
  },

  CmdGuildCreateReqMsg(player, { name, notice, autoApply: isOpen, levelLimit, headRefId: icon }) {
    if (!isFunctionOpen(player, eCARD_FUNCTION_TYPE.LIANMENG)) refuse('等级不足');
    // The checks come before the payment, so a refusal costs nothing. They have to be made here
    // because found doesn't repeat them: it adds the guild and enrols the player as president
    // straight away.
    checkIsFree(player);
    if (player.role.vipLevel < guildSetting('guildCreateVIPLevel')) refuse('VIP等级不足');
    checkGuildName(player, name);
    checkLength('guildNotice', notice);
    checkLevelLimit(levelLimit);
    if (icon !== firstIcon) refuse('联盟头像未解锁');
    player.pay(guildSetting('guildCreateCost'));
    return { guildId: found(player, { name, notice, isOpen, levelLimit, icon }).id };
  },

  CmdGuildApplyJoinReqMsg(player, { guildId }) {
    if (!isFunctionOpen(player, eCARD_FUNCTION_TYPE.LIANMENG)) refuse('等级不足');
    const guild = guildById(player, guildId);
    // True means the guild is open and the player is already a member. Otherwise the player is now
    // an applicant, and planAdmission schedules an admission only if a bot leads the guild; a
    // player who leads one must answer personally.
    const autoPass = applyTo(guild, player);
    if (!autoPass) planAdmission(guild, player);
    return { guildId, autoPass };
  },

  CmdGuildApplyCancelReqMsg(player, { guildId }) {
    // Refuses if the application is gone, for instance because the player has joined a guild
    // meanwhile, which withdraws all applications.
    removeApplicant(player.world, guildById(player, guildId), player.id);
    return { guildId };
  },

  // ---- Information

  CmdGuildInfoReqMsg(player) {
    const guild = guildOf(player);
    return { guild: guildRecord(player.world, guild), self: memberOf(guild, player.id).position };
  },

  CmdGuildGetInfoReqMsg(player) {
    const guild = findGuildOf(player);
    // A player without a guild gets zeros here instead of a refusal.
    const guildPrestige = guild ? memberOf(guild, player.id).prestige : 0;
    return { guildPrestige, guildLevel: guild?.level ?? 0 };
  },

  CmdGuildOutInfoReqMsg(player) {
    // Besides voluntary departures, this counts the dissolving of a guild for its leader. The last
    // time is in seconds.
    const { times, last } = departuresOf(player);
    return { lastTime: last, times };
  },

  /** Ranks the guilds of the server by level. */
  CmdGuildLevelRankInfoReqMsg(player) {
    const { world, serverId } = player;
    // Filtering makes a new array, so sorting doesn't reorder the shared list of guilds.
    // Experience decides between equal levels: level 5 with 200 ranks above level 5 with 100, but
    // below any level 6.
    const ranked = guildsOf(world)
      .filter(guild => guild.serverId === serverId)
      .sort((one, other) => other.level - one.level || other.exp - one.exp);
    const own = findGuildOf(player);
    // The own rank comes from the full ranking, not from the rows sent: a guild at index 72 gets
    // rank 73 although the rows stop at 50. Without a guild the rank is -1 and the other own
    // fields are left out.
    return {
      rows: ranked.slice(0, maxResults).map(guild => rowOf(player, guild)),
      ...(own && {
        myGuildId: own.id,
        myGuildName: own.name,
        myGuildLevel: own.level,
        myMemberCount: own.members.length,
      }),
      myRank: own ? ranked.indexOf(own) + 1 : -1,
      totalSize: ranked.length,
    };
  },
});

export function enter(player: Player): void {
  const guild = findGuildOf(player);
  // Recounts the badge for all members who may admit applicants, not just for the one who enters.
  if (guild) countApplicants(player.world, guild);
}

export const afterRequest = simulateGuilds;

function guildById({ world, serverId }: Player, id: number): Guild {
  return (
    guildsOf(world).find(guild => guild.id === id && guild.serverId === serverId) ?? refuse('联盟不存在')
  );
}

/**
 * The row depends on who asks, since hasApply tells whether this player is among the applicants.
 */
function rowOf({ world, id }: Player, guild: Guild): Body<CmdGuildRow> {
  return {
    guild: guildRecord(world, guild),
    declaration: guild.notice,
    levelLimit: guild.levelLimit,
    autoApply: guild.isOpen,
    hasApply: guild.applicants.includes(id),
  };
}
