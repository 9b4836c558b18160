/*
 * Gathers the screens of the guild war under `CtrlGuild`, once as values for the controller and
 * once as types merged into its interface.
 */
import type { Screens } from '#app/controller/added-screens';
import { GuildWarAchievement } from './guild-war-achievement';
import { GuildWarAttackLog } from './guild-war-attack-log';
import { GuildWarBattleList } from './guild-war-battle-list';
import { GuildWarBoxReward } from './guild-war-box-reward';
import { GuildWarChallengeInfo } from './guild-war-challenge-info';
import { GuildWarCityInfo } from './guild-war-city-info';
import { GuildWarDamageRank } from './guild-war-damage-rank';
import { GuildWarDefendLog } from './guild-war-defend-log';
import { GuildWarMainClose } from './guild-war-main-close';
import { GuildWarMainOpen } from './guild-war-main-open';
import { GuildWarRewardPreview } from './guild-war-reward-preview';
import { GuildWarShop } from './guild-war-shop';

/**
 * The property names matter: the buttons of the war screens look their target up by name on
 * `CtrlGuild`, so a renamed entry needs the same change there.
 */
const screens = {
  GuildWarAchievement,
  GuildWarAttackLog,
  GuildWarBattleList,
  GuildWarBoxReward,
  GuildWarChallengeInfo,
  GuildWarCityInfo,
  GuildWarDamageRank,
  GuildWarDefendLog,
  GuildWarMainClose,
  GuildWarMainOpen,
  GuildWarRewardPreview,
  GuildWarShop,
};

export default { CtrlGuild: screens };

/**
 * Derived from `screens`, so a new entry above is typed without a change here.
 */
declare module '..' {
  interface CtrlGuild extends Screens<typeof screens> {}
}
