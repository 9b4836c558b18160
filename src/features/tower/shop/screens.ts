/*
 * Adds the trial tower's shop to CtrlTower as towerShop, with its type.
 */
import type { Screens } from '#app/controller/added-screens';
import { TowerShop } from './tower-shop';

const screens = { towerShop: TowerShop };

export default { CtrlTower: screens };

declare module '..' {
  interface CtrlTower extends Screens<typeof screens> {}
}
