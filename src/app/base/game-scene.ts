import { AppScene, AppSceneProxy } from '#framework/ui/app-scene';
import type { AnyProxy } from '#framework/ui/ui-base-proxy';

/** Proxy of a scene below all other screens, such as the login or the city. */
export abstract class GameSceneProxy<Params = void> extends AppSceneProxy<Params> {}

export abstract class GameScene<Proxy extends AnyProxy = GameSceneProxy> extends AppScene<Proxy> {}
