import { AppPanel, AppPanelProxy } from '#framework/ui/app-panel';
import type { AnyProxy } from '#framework/ui/ui-base-proxy';

/**
 * The proxy of a panel, which another screen opens over itself and which closes with it:
 * `this.proxy.addPanel(SkillInfo, { skillId })`. It may look like a dialog. One that several places open is a
 * `GameLayerProxy` of a controller.
 */
export abstract class GamePanelProxy<Params = void> extends AppPanelProxy<Params> {}

/** The view of a panel. Its proxy's `parent` is the proxy of the screen that opened it. */
export abstract class GamePanel<Proxy extends AnyProxy = GamePanelProxy> extends AppPanel<Proxy> {}
