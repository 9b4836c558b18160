import { DI } from '#app/controller/di';
import { buttonOfScreen } from '#app/game/main-ui/bottom-buttons';
import { openedScreens } from '#app/utils/opened-screens';
import { EngineMain } from '#engine/engine-main';
import { FW } from '#framework/fw';
import { AppLayer } from '#framework/ui/app-layer';
import type { AnyProxy } from '#framework/ui/ui-base-proxy';
import { UIEvent } from '#platform/ui/ui-event';

/**
 * Makes the browser's back button close the topmost screen. If none is open, asks whether to leave the game.
 *
 * A second history entry keeps the player on the page when he goes back. Hosts other than browsers have no history.
 */
export function followBackButton(): void {
  if (!EngineMain.isBrowser || typeof history === 'undefined') return;
  // Browsers skip history entries that were added before the player touched the page.
  addEventListener('pointerdown', addEntry);
  addEventListener('popstate', () => {
    if (closeTopmost()) addEntry();
    else askToLeave();
  });
}

function addEntry(): void {
  if (!history.state?.isInGame) history.pushState({ isInGame: true }, '');
}

/** Asks whether to leave. Another press of the back button leaves without an answer. */
function askToLeave(): void {
  DI.CtrlMgr.CtrlTip.showPanelTip({
    tip: FW.G_W('确定离开游戏？'),
    isDouble: true,
    // The tap on the button has added another entry.
    rightCallback: () => history.go(-2),
  });
}

/** Closes the topmost screen that the player has opened. Returns false if there is none. */
function closeTopmost(): boolean {
  // Don't close a screen that the guide points at.
  if (DI.CtrlMgr.CtrlGuide?.isGuideRunning()) return true;
  const visible = openedScreens().filter(({ isVisible }) => isVisible);
  return visible.reverse().some(closeScreen);
}

/** Returns false for a screen that can't be closed, such as a battle. */
function closeScreen(screen: AnyProxy): boolean {
  const { ui } = screen;
  if (!(ui instanceof AppLayer)) return false;
  const button = [ui.getCloseBtn(), ui.com.find('按钮_取消')].find(each => each?.shown);
  const key = buttonOfScreen(screen.className);
  if (button) button.bubble(new UIEvent('click', button));
  // A question without a cancel button stays until it is answered.
  // Rewards and similar popups close at a tap anywhere.
  else if (ui.com.hasListener('click')) ui.com.bubble(new UIEvent('click', ui.com));
  else if (screen.getHasBackground()) ui.onBackgroundClick();
  else if (key) key.close();
  // Full pages without a close button are left through the bottom bar.
  else if (ui.closesForOthers) ui.unload();
  else return false;
  return true;
}
