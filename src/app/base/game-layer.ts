import { AppLayer, AppLayerProxy } from '#framework/ui/app-layer';
import type { AnyProxy } from '#framework/ui/ui-base-proxy';

/**
 * The proxy of a full screen or a dialog, with what it is opened with as its type: `GameLayerProxy<RankParams>`.
 *
 * `test/screens/` holds a full screen, a dialog, a panel and tabs to start from.
 */
export abstract class GameLayerProxy<Params = void> extends AppLayerProxy<Params> {}

/** The view of a full screen or a dialog, with its proxy as its type: `GameLayer<Rank>`. */
export abstract class GameLayer<Proxy extends AnyProxy = GameLayerProxy> extends AppLayer<Proxy> {}
