import { modelOf } from '#app/base/model-of';
import { GuildActivity } from './model/guild-activity';
import { GuildBoss } from './model/guild-boss';
import { GuildDonations } from './model/guild-donations';
import { GuildMembers } from './model/guild-members';
import { GuildMembership } from './model/guild-membership';
import { GuildProfile } from './model/guild-profile';
import { GuildSkills } from './model/guild-skills';

/**
 * Client state and requests of the player's guild. Screens request what they show, and get the answers as events. After
 * a change `GUILD_CALL_REFRESH_MAIN` or `GUILD_CALL_REFRESH_MEM_LIST` is dispatched, and open screens reload.
 *
 * Each part stands in a file of its own in `model/`. `index.ts` explains how screens join the controller.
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
