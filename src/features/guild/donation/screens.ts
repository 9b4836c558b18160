/*
 * Offers the donation screen under `CtrlGuild` and merges its type into that interface.
 */
import type { Screens } from '#app/controller/added-screens';
import { GuildDonate } from './guild-donate';

const screens = { GuildDonate };

export default { CtrlGuild: screens };

declare module '..' {
  interface CtrlGuild extends Screens<typeof screens> {}
}
