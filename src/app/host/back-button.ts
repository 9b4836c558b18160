import { DI } from '#app/controller/di';
import { keyOfScreen } from '#app/game/main-ui/bottom-keys';
import { openedScreens } from '#app/utils/opened-screens';
import { EngineMain } from '#engine/engine-main';
import { FW } from '#framework/fw';
import { AppLayer } from '#framework/ui/app-layer';
import type { AnyProxy } from '#framework/ui/ui-base-proxy';
import { UIEvent } from '#platform/ui/ui-event';

/**
 * Lets the browser's back button close the topmost screen, and ask before it leaves the game. Other hosts have no history.
 *
 * The page stands on a second entry of the history, so that going back stays in the page.
 */
export function followBackButton(): void {
  if (!EngineMain.isBrowser || typeof history === 'undefined') return;
  // Browsers skip what a page adds before the player has touched it.
  addEventListener('pointerdown', addEntry);
  addEventListener('popstate', () => {
    if (closeTopmost()) addEntry();
    else askToLeave();
  });
}

function addEntry(): void {
  if (!history.state?.isInGame) history.pushState({ isInGame: true }, '');
}

/** Whoever goes back once more leaves without an answer. */
function askToLeave(): void {
  DI.CtrlMgr.CtrlTip.showPanelTip({
    tip: FW.G_W('确定离开游戏？'),
    isDouble: true,
    // The tap has added an entry.
    rightCallback: () => history.go(-2),
  });
}

/** Closes the topmost screen that the player has opened. Returns false if there is none. */
function closeTopmost(): boolean {
  // The guide points at what is open.
  if (DI.CtrlMgr.CtrlGuide?.isGuideRunning()) return true;
  const visible = openedScreens().filter(({ isVisible }) => isVisible);
  return visible.reverse().some(closeScreen);
}

/** Returns false for a screen without a way out, such as a battle. */
function closeScreen(screen: AnyProxy): boolean {
  const { ui } = screen;
  if (!(ui instanceof AppLayer)) return false;
  const button = [ui.getCloseBtn(), ui.com.find('按钮_取消')].find(each => each?.shown);
  const key = keyOfScreen(screen.className);
  if (button) button.bubble(new UIEvent('click', button));
  // A question without such a button stays until it is answered.
  else if (screen.getHasBackground()) ui.onBackgroundClick();
  else if (key) key.close();
  else return false;
  return true;
}
