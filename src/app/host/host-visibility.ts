import { DI } from '#app/controller/di';
import { EngineMain } from '#engine/engine-main';
import { FW } from '#framework/fw';
import { playInPage } from '#platform/host/audio/audio-player';

declare global {
  /**
   * The page, the mini-game host or the native shell calls these when the client goes to the background and returns.
   */
  var app_onHide: (() => void) | undefined;
  var app_onShow: (() => void) | undefined;
  var app_onRestart: (() => void) | undefined;
}

/**
 * Raises events when the client goes to the background and returns. Some hosts on Android don't pause the music by
 * themselves.
 */
export function followHostVisibility(): void {
  const { isAndroid, isMiniGameWeiXin, isMiniGameDouyin, isMiniMeiTuan } = EngineMain;
  const leavesMusicOn = isAndroid && (isMiniGameWeiXin || isMiniGameDouyin || isMiniMeiTuan);
  globalThis.app_onRestart = () => console.log('app_onRestart App');
  globalThis.app_onHide = () => {
    console.log('app_onHide App');
    if (leavesMusicOn) DI.CtrlMgr.CtrlAudio.pauseMusic();
    FW.FWEvent.dispatchOnHide();
  };
  globalThis.app_onShow = () => {
    console.log('app_onShow App');
    EngineMain.triggerGC();
    FW.FWEvent.dispatchOnShow();
    if (leavesMusicOn) DI.CtrlMgr.CtrlAudio.resumeMusic();
  };
  if (EngineMain.isBrowser) followPage();
  if (typeof window !== 'undefined') playInPage(window);
}

/** A browser has no host that calls the functions above. */
function followPage(): void {
  document.addEventListener('visibilitychange', () => {
    if (document.hidden) globalThis.app_onHide?.();
    else globalThis.app_onShow?.();
  });
}
