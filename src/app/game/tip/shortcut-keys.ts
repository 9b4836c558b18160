import { DI } from '#app/controller/di';
import { EngineMain } from '#engine/engine-main';

const modifiers = ['Shift', 'Control', 'Alt'];

const backToLogin = () => DI.GameStateMgr.switchToLogin();

/** What keys do on test servers. Most of them need Alt, so that nobody hits them by chance. */
const shortcuts: Readonly<Record<string, () => unknown>> = {
  'Alt KeyP': () => DI.CtrlMgr.CtrlTip.showTestPool(),
  'Alt KeyG': () => DI.CtrlMgr.CtrlTip.showGM(),
  'Alt KeyB': () => DI.CtrlMgr.CtrlTip.showBattleGM(),
  F2: backToLogin,
  F3: backToLogin,
};

/** The keyboard shortcuts of those who make and test the game. */
export class ShortcutKeys {
  /** A shortcut uses its modifier up: the next one needs it pressed again. */
  private held: string | undefined;

  /** Whether this modifier is held: `Alt`, or `AltLeft` as the keyboard says it. */
  isHeld(key: string): boolean {
    return this.held !== undefined && this.held === modifierIn(key);
  }

  press(key: string): void {
    const modifier = modifierIn(key);
    if (!modifier) this.run(key);
    this.held = modifier;
  }

  release(key: string): void {
    if (this.isHeld(key)) this.held = undefined;
  }

  private run(key: string): void {
    if (key === 'F8' && isOwnBuild()) DI.CtrlMgr.CtrlLogin.quickSelectServer.load();
    const shortcut = shortcuts[this.held ? `${this.held} ${key}` : key];
    if (shortcut && DI.ModelMgr.ModelServer.isTestServer) shortcut();
  }
}

/** The modifier that a key is, on whichever side of the keyboard. */
function modifierIn(key: string): string | undefined {
  return modifiers.find(name => key.startsWith(name));
}

/** Whether this is a build of the makers' own network. */
function isOwnBuild(): boolean {
  const { versionData } = DI.ModelMgr.ModelPublicData;
  const isPage = EngineMain.isBrowser && !EngineMain.isNative;
  return isPage && versionData.editType === '1' && versionData.isNeiWang();
}
