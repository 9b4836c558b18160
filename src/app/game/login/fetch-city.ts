import { DI } from '#app/controller/di';
import { vestPackage } from '#app/game/main-city/city-url';
import { drawPeople } from '#app/game/main-city/life/city-life';
import { GameFile } from '#app/load-game';
import { loadPackage } from '#app/load-package';
import { limitFiles } from '#platform/host/shared-line';
import { loadFolder, markupOf } from '#platform/look/drawings/art-folders';
import { loadGameFonts, loadLettering } from '#platform/look/load-fonts';

/** Browsers have six connections to a server: one is for the fonts, one for what the player asks for. */
const maxFiles = 4;

/** What the notice and an empty list of servers show. */
const loginDrawings = ['days/dove', 'note/sleeping-cat'];

/** What the home view shows, besides what is this edition's own. */
const homePackages = ['提示', '主界面', '主城装饰', '公用0组件', '公用1', '奖励', '卡牌_死亡', '卡牌_蓝刀光'];

/** What a new player meets on his way there. */
const openingPackages = ['新手引导', '创建角色'];

/** Which of its buildings and keys are open is only known later. */
const folders = ['city', 'entry', 'key', 'goods'];

/**
 * Fetches what play begins with while the player still reads and writes, the most urgent first. Returns what lets all the
 * rest come at once.
 */
export function fetchCity(): () => void {
  limitFiles(maxFiles);
  let isWaitedFor = false;
  fetchInOrder()
    // It is large, and the city stands without.
    .then(() => (isWaitedFor ? undefined : loadLettering()))
    .catch(reportError);
  return () => {
    isWaitedFor = true;
    limitFiles();
  };
}

async function fetchInOrder(): Promise<void> {
  Promise.all(loginDrawings.map(markupOf)).catch(reportError);
  const isGameThere = await GameFile.load();
  // Notices and names of servers are written with them, too.
  const fonts = loadGameFonts();
  if (!isGameThere) return;
  await Promise.all([DI.ModelMgr.fetchTables(), DI.Ref.initAsync()]);
  const packages = [...homePackages, vestPackage() ?? [], ...openingPackages].flat();
  await Promise.all([...packages.map(loadPackage), ...folders.map(loadFolder)]);
  await drawPeople();
  await fonts;
}
