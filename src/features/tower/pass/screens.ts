/*
 * Adds the reward screens and pass cards of both towers to CtrlTower, and merges their types into
 * its interface so that calls like towerCard.load() type-check.
 */
import type { Screens } from '#app/controller/added-screens';
import { TowerCard, TowerCardS } from './tower-card';
import { TowerReward } from './tower-reward';
import { TowerRewardS } from './tower-reward-s';

const screens = {
  towerReward: TowerReward,
  towerRewardS: TowerRewardS,
  towerCard: TowerCard,
  towerCardS: TowerCardS,
};

export default { CtrlTower: screens };

declare module '..' {
  interface CtrlTower extends Screens<typeof screens> {}
}
