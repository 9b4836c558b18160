import { modelOf } from '#app/base/model-of';
import { GuildBoss } from './model/guild-boss';
import { GuildMembers } from './model/guild-members';
import { GuildMembership } from './model/guild-membership';
import { GuildProfile } from './model/guild-profile';

/**
 * The player's guild. What it is like is asked for whenever a screen shows it: the answers come as events. After a
 * change it raises `GUILD_CALL_REFRESH_MAIN` or `GUILD_CALL_REFRESH_MEM_LIST`, on which open screens ask again.
 *
 * Each further job of the guild, such as its donations or its skills, is one more part, in a file of its own in
 * `model/`. How its screens join the controller stands in `index.ts`.
 */
export class ModelGuild extends modelOf({
  membership: GuildMembership,
  members: GuildMembers,
  profile: GuildProfile,
  boss: GuildBoss,
}) {
  static override __cname = 'ModelGuild';
  declare static readonly instance: ModelGuild;
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelGuild: ModelGuild;
  }
}
