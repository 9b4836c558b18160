import { DI } from '#app/controller/di';
import { vestPackage } from '#app/game/main-city/city-url';
import { drawPeople } from '#app/game/main-city/life/city-life';
import { loadPackage } from '#app/load-package';
import { loadFolder } from '#platform/look/drawings/art-folders';

/** What the home view shows, besides what is this edition's own. */
const homePackages = ['主界面', '主城装饰', '公用0组件', '公用1', '奖励', '卡牌_死亡', '卡牌_蓝刀光'];

/** What a new player meets on his way there. */
const openingPackages = ['新手引导', '创建角色'];

/**
 * Fetches what play begins with while the player still reads and writes: on a slow line in this order, the tables first,
 * since nobody enters without them.
 */
export function fetchCity(): void {
  DI.ModelMgr.fetchTables().catch(reportError);
  DI.Ref.initAsync().catch(reportError);
  for (const name of [...homePackages, vestPackage()]) if (name) loadPackage(name).catch(reportError);
  // Which of its buildings and keys are open is only known later.
  for (const folder of ['city', 'entry', 'key', 'goods']) loadFolder(folder).catch(reportError);
  drawPeople().catch(reportError);
  for (const name of openingPackages) loadPackage(name).catch(reportError);
}
