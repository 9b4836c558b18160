/*
 * Adds the activity screen to the guild's controller, with its type.
 */
import type { Screens } from '#app/controller/added-screens';
import { GuildActive } from './guild-active';

const screens = { GuildActive };

export default { CtrlGuild: screens };

declare module '..' {
  interface CtrlGuild extends Screens<typeof screens> {}
}
