import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import type { JumpTargets } from '#app/game/system-task/jump-targets';

const hasGuild = (): boolean => !!DI.CacheMgr.getCmdPlayer()?.guildId;

/** The camp of the player's guild, or the guilds that he can join. */
const toGuild = () =>
  DI.CtrlMgr.getCtrlGuild(({ GuildMain, GuildJoinMain }) => {
    if (hasGuild()) GuildMain.load();
    else GuildJoinMain.load();
  });

export default {
  [eCARD_FUNCTION_TYPE.LIANMENG]: toGuild,
  [eCARD_FUNCTION_TYPE.GuildChangeName]: () =>
    hasGuild() ? DI.CtrlMgr.getCtrlGuild(({ GuildModifyName }) => GuildModifyName.load()) : toGuild(),
} satisfies JumpTargets;
