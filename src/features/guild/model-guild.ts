import { modelOf } from '#app/base/model-of';
import { GuildActivity } from './model/guild-activity';
import { GuildBoss } from './model/guild-boss';
import { GuildDonations } from './model/guild-donations';
import { GuildMembers } from './model/guild-members';
import { GuildMembership } from './model/guild-membership';
import { GuildProfile } from './model/guild-profile';
import { GuildSkills } from './model/guild-skills';

/**
 * The player's guild. What it is like is asked for whenever a screen shows it: the answers come as events. After a
 * change it raises `GUILD_CALL_REFRESH_MAIN` or `GUILD_CALL_REFRESH_MEM_LIST`, on which open screens ask again.
 *
 * Each job of the guild is a part of its own, in `model/`. How its screens join the controller stands in `index.ts`.
 */
export class ModelGuild extends modelOf({
  membership: GuildMembership,
  members: GuildMembers,
  profile: GuildProfile,
  donations: GuildDonations,
  activity: GuildActivity,
  skills: GuildSkills,
  boss: GuildBoss,
}) {
  declare static readonly instance: ModelGuild;
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelGuild: ModelGuild;
  }
}
