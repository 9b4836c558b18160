import { EngineMain } from '#engine/engine-main';
import { Func } from '#framework/func';
import { findMiniGameHost, readHostSystem } from '#platform/host/mini-game-host';

const usualHeight = 44;
const quickGameHeight = 97;

/**
 * Returns the notch height that the player or an earlier start has set; `undefined` if there is none or it is negative.
 */
export function storedNotchHeight(): number | undefined {
  const stored = Func.toNum(EngineMain.readLocalStorage('liuhaiHeight'));
  console.log('localLiuhaiHeight: ', stored);
  return stored !== undefined && stored >= 0 ? stored : undefined;
}

/** Returns the height of the notch, in UI units. */
export function findNotchHeight(): number {
  const stored = storedNotchHeight();
  if (stored !== undefined) console.log('customLiuHai: ', stored);
  return Math.max(stored ?? hostNotchHeight(), 0);
}

function hostNotchHeight(): number {
  const { isMiniGameWeiXin, isMiniMeiTuan, isMiniGameQQ, isPC } = EngineMain;
  if (isMiniGameWeiXin || isMiniMeiTuan || isMiniGameQQ) return isPC ? 0 : safeAreaTop() || usualHeight;
  const { isMiniGameVivo, isMiniGameOppo, isMiniGameXiaoMi, isBrowser, isMobile } = EngineMain;
  if (isMiniGameVivo || isMiniGameOppo || isMiniGameXiaoMi) return quickGameHeight;
  return isBrowser && !isMobile ? 0 : usualHeight;
}

function safeAreaTop(): number | undefined {
  const host = findMiniGameHost();
  const { model = '', safeArea } = (host && readHostSystem(host)) ?? {};
  const known = EngineMain.modelLiuHaiDict?.[model];
  if (known !== undefined) console.log('使用modelLiuHaiDict');
  const height = known ?? safeArea?.top;
  console.log('微信刘海', model, height);
  return height;
}
