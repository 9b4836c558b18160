/*
 * Serves the requests around guild membership: the member list, positions, leaving, applications
 * and member slots. A handler first fetches the player's own guild, mostly through
 * `guildWithRight`, which also checks the position's right. It then tests the request and leaves
 * the actual change of members to the functions of `./membership`. A `guildId` in a request is
 * only echoed in the reply and doesn't select the guild. Positions are compared as numbers, a
 * lower one ranking higher.
 */
import { CmdApplyAction, MemberType } from '#app/generated/enums';
import type { CmdApplySettingVO, CmdGuildMemberRow } from '#app/generated/messages';
import type { Body } from '#framework/proto/messages';
import { secondsPerHour } from '#sandbox/core/durations';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { getRow } from '#sandbox/core/tables';
import type { World } from '#sandbox/core/world';
import { playerCard } from '#sandbox/people/player-card';
import { secondsAway } from '#sandbox/people/presence';
import {
  type Guild,
  guildOf,
  guildRecord,
  guildSetting,
  guildWithRight,
  leaderOf,
  type Member,
  memberOf,
  notifyMembers,
  prestigeToday,
  priceOfTime,
  todayOf,
} from './guild';
import { admit, appoint, checkLevelLimit, Departure, dismiss, dissolve, removeApplicant } from './membership';

export default handlers({
  CmdGuildMemberListReqMsg(player) {
    const { world } = player;
    const guild = guildOf(player);
    // The rows are sorted in a copy, because `sort` would reorder the guild's own list. Higher
    // positions come first, then greater total prestige. Members whose player can't be found are
    // left out, though `guildRecord` still counts them.
    return {
      guild: guildRecord(world, guild),
      exp: guild.exp,
      notice: guild.notice,
      level: guild.level,
      recruitTimes: todayOf(world, guild).notices,
      rows: [...guild.members]
        .sort((one, other) => one.position - other.position || other.prestige - one.prestige)
        .flatMap(member => rowOf(world, member) ?? []),
    };
  },

  // ---- Positions

  CmdGuildDelegatePositionReqMsg(player, { targetPlayerId, guildId, type }) {
    // Handing over the leadership needs a different right than filling the other positions.
    const right = type === MemberType.PRESIDENT ? 'transferPresident' : 'appoint';
    const guild = guildWithRight(player, right);
    if (targetPlayerId === player.id) refuse('不能对自己操作');
    const { position } = memberOf(guild, targetPlayerId);
    if (position === type) refuse('对方已是此职位');
    // Only three positions can be given. Vice presidents are limited by the guild's level, and any
    // value other than these three is refused.
    if (type === MemberType.VICE_PRESIDENT) checkVicePlaces(guild);
    else if (type !== MemberType.PRESIDENT && type !== MemberType.MEMBER) refuse('职位不存在');
    appoint(player.world, guild, targetPlayerId, type);
    notifyMembers(player.world, guild, player);
    return { targetPlayerId, guildId, type };
  },

  CmdGuildFireMemberReqMsg(player, { targetPlayerId, guildId }) {
    const guild = guildWithRight(player, 'fire');
    const { position } = memberOf(guild, targetPlayerId);
    // An equal position is refused too, so a vice president can't remove another one, and nobody
    // can remove themselves this way.
    if (position <= memberOf(guild, player.id).position) refuse('权限不足');
    dismiss(guild, player.world.getPlayer(targetPlayerId), Departure.removed, player);
    return { targetPlayerId, guildId };
  },

  /** Replaces a leader who has been offline for long by the member who pays for it. */
  CmdGuildImpeachReqMsg(player) {
    const guild = guildOf(player);
    const leader = player.world.getPlayer(leaderOf(guild).id);
    if (leader === player) refuse('不能弹劾自己');
    // An online leader counts as 0 seconds away. With a setting of 72 hours, impeachment becomes
    // possible at 259200 seconds.
    if (secondsAway(leader) < guildSetting('impeachAfterHours') * secondsPerHour) {
      refuse('盟主近日仍在主持联盟');
    }
    // No right is needed here: any member except the leader may do this by paying.
    player.pay(guildSetting('impeachConsume'));
    appoint(player.world, guild, player.id, MemberType.PRESIDENT);
    notifyMembers(player.world, guild, player);
    return { result: true };
  },

  // ---- Leaving

  CmdGuildExitReqMsg(player, { guildId }) {
    // Whether a member may leave depends on the `quit` right of the position.
    const guild = guildWithRight(player, 'quit');
    dismiss(guild, player, Departure.left);
    return { guildId };
  },

  CmdGuildDisbandReqMsg(player) {
    dissolve(player.world, guildWithRight(player, 'dissolve'));
    return { result: true };
  },

  // ---- Applications

  CmdGuildApplyListReqMsg(player) {
    const { world } = player;
    const { applicants } = guildWithRight(player, 'apply');
    return {
      rows: applicants.flatMap(id => {
        // Ids without a known player are skipped, but stay in the list of applicants.
        const applicant = world.findPlayer(id);
        if (!applicant) return [];
        const { info, power } = playerCard(applicant);
        return { info, fightPower: power, time: lastSeen(applicant) };
      }),
    };
  },

  CmdGuildProcessApplyReqMsg(player, { type, targetId }) {
    const guild = guildWithRight(player, 'apply');
    // Tested before the application is removed, so an invalid action leaves it in place.
    if (type !== CmdApplyAction.ALLOW && type !== CmdApplyAction.REJECT) refuse('操作无效');
    const applicant = player.world.getPlayer(targetId);
    // The application ends with either decision, so it is removed before the two part ways.
    removeApplicant(player.world, guild, targetId);
    if (type === CmdApplyAction.REJECT) return;
    admit(guild, applicant, player);
    // Sent last, so the applicant only hears of the admission once `admit` has returned.
    applicant.push('CmdPassGuildApplyBC', { guildId: guild.id });
  },

  CmdGuildLoadApplySettingReqMsg: player => ({ setting: settingOf(guildWithRight(player, 'apply')) }),

  CmdGuildEditApplySettingReqMsg(player, { setting }) {
    const guild = guildWithRight(player, 'apply');
    if (!setting) refuse('设置无效');
    // Runs before both assignments, so a refused limit leaves the old settings complete.
    checkLevelLimit(setting.levelLimit);
    guild.levelLimit = setting.levelLimit;
    guild.isOpen = setting.auto;
    return { setting: settingOf(guild) };
  },

  // ---- Member slots

  CmdGuildMaxNumberInfoReqMsg: player => ({ buyTimes: guildOf(player).expansions }),

  CmdGuildMaxNumberBuyReqMsg(player, { buyTimes }) {
    const guild = guildWithRight(player, 'maxMember');
    const prices = guildSetting('maxNumberBuy');
    if (buyTimes !== 1) refuse('数量错误');
    // The number of price entries is also the limit of purchases.
    if (guild.expansions >= Object.keys(prices).length) refuse('扩展次数已用完');
    // The counter rises first, so the first purchase looks up price 1. If that entry is empty,
    // `priceOfTime` falls back to a lower one. The counter also enlarges the guild, since `isFull`
    // and `guildRecord` derive the places from it.
    player.pay(priceOfTime(prices, ++guild.expansions));
    notifyMembers(player.world, guild, player);
    return { buyTimes };
  },
});

function rowOf(world: World, member: Member): Body<CmdGuildMemberRow> | undefined {
  const player = world.findPlayer(member.id);
  if (!player) return undefined;
  const { position, prestige } = member;
  return {
    info: playerCard(player).info,
    type: position,
    totalPrestige: prestige,
    todayPrestige: prestigeToday(world, member),
    prestige,
    activeLevel: player.role.guildPlayerActiveLevel,
    offlineTime: lastSeen(player),
  };
}

function settingOf({ levelLimit, isOpen }: Guild): Body<CmdApplySettingVO> {
  return { levelLimit, auto: isOpen, content: '' };
}

function checkVicePlaces({ level, members }: Guild): void {
  // With two places, two vice presidents are allowed and a third is refused.
  const taken = members.filter(({ position }) => position === MemberType.VICE_PRESIDENT).length;
  if (taken >= getRow('guildRef', level).vicePresident) refuse('副盟主名额已满');
}

/** Time in seconds when the player was last online; 0 if online now. */
function lastSeen(player: Player): number {
  const away = secondsAway(player);
  // `&&` keeps the 0 of an online player instead of returning the current time. At second 5000, a
  // player away for 300 seconds was last seen at 4700.
  return away && player.world.seconds - away;
}
