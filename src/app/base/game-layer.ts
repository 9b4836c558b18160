import { AppLayer, AppLayerProxy } from '#framework/ui/app-layer';
import type { AnyProxy } from '#framework/ui/ui-base-proxy';

/**
 * Proxy of a full screen or a dialog, typed with its parameters: `GameLayerProxy<RankParams>`.
 *
 * `test/screens/` holds a full screen, a dialog, a panel and tabs to copy from.
 */
export abstract class GameLayerProxy<Params = void> extends AppLayerProxy<Params> {}

/** View of a full screen or a dialog, typed with its proxy: `GameLayer<Rank>`. */
export abstract class GameLayer<Proxy extends AnyProxy = GameLayerProxy> extends AppLayer<Proxy> {}
