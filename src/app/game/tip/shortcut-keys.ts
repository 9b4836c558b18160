import { DI } from '#app/controller/di';
import { EngineMain } from '#engine/engine-main';

const modifiers = ['Shift', 'Control', 'Alt'];

type Shortcuts = Readonly<Record<string, () => unknown>>;

/** Shortcuts on test servers. They need Alt, so that nobody uses them by accident. */
const testShortcuts: Shortcuts = {
  'Alt KeyP': () => DI.CtrlMgr.CtrlTip.showTestPool(),
  'Alt KeyG': () => DI.CtrlMgr.CtrlTip.showGM(),
};

/** Shortcuts on all servers. */
const shortcuts: Shortcuts = {
  'Alt KeyB': () => DI.CtrlMgr.CtrlTip.showBattleGM(),
  F2: backToLogin,
  F3: backToLogin,
};

/** Keyboard shortcuts for developers and testers. */
export class ShortcutKeys {
  /** The pressed modifier. Cleared by each shortcut, so the next one needs a new press. */
  private held: string | undefined;

  /** Whether a modifier is pressed. Accepts `Alt` or the code of a physical key, `AltLeft`. */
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
    const pressed = this.held ? `${this.held} ${key}` : key;
    const shortcut = shortcuts[pressed];
    if (shortcut) shortcut();
    else if (DI.ModelMgr.ModelServer.isTestServer) testShortcuts[pressed]?.();
  }
}

/** Does nothing before the client has started. */
function backToLogin(): void {
  if (DI.GameStateMgr.getRunning()) void DI.GameStateMgr.switchToLogin();
}

/** Returns the modifier of a key code, for both sides of the keyboard. */
function modifierIn(key: string): string | undefined {
  return modifiers.find(name => key.startsWith(name));
}

/** Whether this is a build for the developers' internal network. */
function isOwnBuild(): boolean {
  const { versionData } = DI.ModelMgr.ModelPublicData;
  const isPage = EngineMain.isBrowser && !EngineMain.isNative;
  return isPage && versionData.editType === '1' && versionData.isNeiWang();
}
