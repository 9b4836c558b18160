import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import type { JumpTargets } from '#app/game/system-task/jump-targets';

const hasGuild = (): boolean => !!DI.CacheMgr.getCmdPlayer()?.guildId;

/** Opens the player's guild, or the guilds to join. */
const toGuild = () =>
  DI.CtrlMgr.getCtrlGuild(({ GuildMain, GuildJoinMain }) => {
    if (hasGuild()) GuildMain.load();
    else GuildJoinMain.load();
  });

/** Opens a screen for members. Players without a guild see the guilds to join instead. */
export const asMember = (open: Parameters<typeof DI.CtrlMgr.getCtrlGuild>[0]) => () =>
  hasGuild() ? DI.CtrlMgr.getCtrlGuild(open) : toGuild();

export default {
  [eCARD_FUNCTION_TYPE.LIANMENG]: toGuild,
  [eCARD_FUNCTION_TYPE.GUILD_BOSS]: asMember(({ GuildBossMain }) => GuildBossMain.load()),
  [eCARD_FUNCTION_TYPE.GUILD_DONATE]: asMember(({ GuildDonate }) => GuildDonate.load()),
  [eCARD_FUNCTION_TYPE.GUILD_SKILL]: asMember(({ GuildSkill }) => GuildSkill.load()),
  [eCARD_FUNCTION_TYPE.GuildChangeName]: asMember(({ GuildModifyName }) => GuildModifyName.load()),
} satisfies JumpTargets;
