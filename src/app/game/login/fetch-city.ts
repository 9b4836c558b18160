import { DI } from '#app/controller/di';
import { editionPackage } from '#app/game/main-city/city-url';
import { drawPeople } from '#app/game/main-city/life/city-life';
import { GameFile } from '#app/load-game';
import { loadPackage } from '#app/load-package';
import { limitDownloads } from '#platform/host/download-queue';
import { loadFolder, markupOf } from '#platform/look/drawings/art-folders';
import { loadGameFonts, loadLettering } from '#platform/look/load-fonts';

/**
 * Maximum number of parallel downloads. Browsers open six connections to a server: one is left for fonts, one for
 * requests.
 */
const maxFiles = 4;

/** Drawings of the notice and of an empty server list. */
const loginDrawings = ['days/dove', 'note/sleeping-cat'];

/** UI packages of the home view, except those of the current skin. */
const homePackages = ['提示', '主界面', '主城装饰', '公用0组件', '公用1', '奖励', '卡牌_死亡', '卡牌_蓝刀光'];

/** UI packages that a new player sees before the home view. */
const openingPackages = ['新手引导', '创建角色'];

/** Folders of drawings for the home view. Which buildings and buttons are open isn't known before login. */
const folders = ['city', 'entry', 'key', 'goods'];

/**
 * Preloads the files of the home view while the player is on the login screen, most urgent first. Returns a function
 * that lifts the limit on parallel downloads.
 */
export function fetchCity(): () => void {
  limitDownloads(maxFiles);
  let isWaitedFor = false;
  fetchInOrder()
    // The lettering is large, and the city can open without it.
    .then(() => (isWaitedFor ? undefined : loadLettering()))
    .catch(reportError);
  return () => {
    isWaitedFor = true;
    limitDownloads();
  };
}

async function fetchInOrder(): Promise<void> {
  Promise.all(loginDrawings.map(markupOf)).catch(reportError);
  const isGameThere = await GameFile.load();
  // Notices and server names use these fonts, too.
  const fonts = loadGameFonts();
  if (!isGameThere) return;
  await Promise.all([DI.ModelMgr.fetchTables(), DI.Ref.initAsync()]);
  const packages = [...homePackages, editionPackage() ?? [], ...openingPackages].flat();
  await Promise.all([...packages.map(loadPackage), ...folders.map(loadFolder)]);
  await drawPeople();
  await fonts;
}
