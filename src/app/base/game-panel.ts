import { AppPanel, AppPanelProxy } from '#framework/ui/app-panel';
import type { AnyProxy } from '#framework/ui/ui-base-proxy';

/**
 * Proxy of a panel, which another screen opens above itself and which closes with that screen:
 * `this.proxy.addPanel(SkillInfo, { skillId })`. A panel may look like a dialog. If several screens open it, make it a
 * `GameLayerProxy` of a controller instead.
 */
export abstract class GamePanelProxy<Params = void> extends AppPanelProxy<Params> {}

/** View of a panel. `this.proxy.parent` is the proxy of the screen that opened it. */
export abstract class GamePanel<Proxy extends AnyProxy = GamePanelProxy> extends AppPanel<Proxy> {}
