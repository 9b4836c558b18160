import { AppTab, AppTabProxy } from '#framework/ui/app-tab';
import type { AnyProxy } from '#framework/ui/ui-base-proxy';

/** Proxy of a tab page: `this.proxy.addTab(FriendList)`, `this.proxy.switchTab(FriendList)`. */
export abstract class GameTabProxy<Params = void> extends AppTabProxy<Params> {}

/** View of a tab page. It fills the child `tabPage` of its screen, whose view is its `parent`. */
export abstract class GameTab<Proxy extends AnyProxy = GameTabProxy> extends AppTab<Proxy> {}
