/*
 * Offers the two boss screens under `CtrlGuild` and merges their types into that interface.
 */
import type { Screens } from '#app/controller/added-screens';
import { GuildBossMain } from './guild-boss-main';
import { GuildRewardPreview } from './guild-reward-preview';

const screens = { GuildBossMain, GuildRewardPreview };

export default { CtrlGuild: screens };

declare module '..' {
  interface CtrlGuild extends Screens<typeof screens> {}
}
