import { DI } from '#app/controller/di';
import { EngineMain } from '#engine/engine-main';

const modifiers = ['Shift', 'Control', 'Alt'];

type Shortcuts = Readonly<Record<string, () => unknown>>;

/** What keys do on test servers. These need Alt, so that nobody hits them by chance. */
const testShortcuts: Shortcuts = {
  'Alt KeyP': () => DI.CtrlMgr.CtrlTip.showTestPool(),
  'Alt KeyG': () => DI.CtrlMgr.CtrlTip.showGM(),
};

/** What they do everywhere. */
const shortcuts: Shortcuts = {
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
    const pressed = this.held ? `${this.held} ${key}` : key;
    const shortcut = shortcuts[pressed];
    if (shortcut) shortcut();
    else if (DI.ModelMgr.ModelServer.isTestServer) testShortcuts[pressed]?.();
  }
}

/** Before the client has started there is no login to go back to. */
function backToLogin(): void {
  if (DI.GameStateMgr.getRunning()) void DI.GameStateMgr.switchToLogin();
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
