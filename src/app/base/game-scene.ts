import { AppScene, AppSceneProxy } from '#framework/ui/app-scene';
import type { AnyProxy } from '#framework/ui/ui-base-proxy';

/** The proxy of a place that all other screens lie over: the login, the city. */
export abstract class GameSceneProxy<Params = void> extends AppSceneProxy<Params> {}

export abstract class GameScene<Proxy extends AnyProxy = GameSceneProxy> extends AppScene<Proxy> {}
