/*
 * Groups the skill screens under `CtrlGuild`; the declaration below adds them to its type, so
 * `CtrlGuild.GuildSkill` compiles elsewhere.
 */
import type { Screens } from '#app/controller/added-screens';
import { GuildSkill } from './guild-skill';
import { GuildSkillReset } from './guild-skill-reset';
import { GuildSkillResetConfirm } from './guild-skill-reset-confirm';

const screens = { GuildSkill, GuildSkillReset, GuildSkillResetConfirm };

export default { CtrlGuild: screens };

declare module '..' {
  interface CtrlGuild extends Screens<typeof screens> {}
}
