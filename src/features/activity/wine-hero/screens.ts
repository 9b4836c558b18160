/*
 * Adds the event's main window and its two reward windows to `CtrlActivity`. The keys matter,
 * because other code reaches the windows by them, for example to refresh `activityWineHero` after
 * a claim.
 */
import type { Screens } from '#app/controller/added-screens';
import { ActivityWineHeroLevelReward, ActivityWineHeroTotalReward } from './tier-windows';
import { ActivityWineHero } from './wine-hero';

const screens = {
  activityWineHero: ActivityWineHero,
  activityWineHeroTotalReward: ActivityWineHeroTotalReward,
  activityWineHeroLevelReward: ActivityWineHeroLevelReward,
};

export default { CtrlActivity: screens };

declare module '..' {
  interface CtrlActivity extends Screens<typeof screens> {}
}
