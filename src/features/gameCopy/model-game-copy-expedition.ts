import { modelOf } from '#app/base/model-of';
import { ShopRequests } from './shop-requests';
import { RideProgress } from './solo-ride/ride-progress';
import { RideSupport } from './solo-ride/ride-support';
import { StageChallenges } from './stage-challenges';

/**
 * Knows the solo ride, with the heroes whom friends lend each other for it. It also deals with the server's shops, and
 * fights stages whose battles can be skipped, for other features, too.
 */
export class ModelGameCopyExpedition extends modelOf({
  shops: ShopRequests,
  support: RideSupport,
  ride: RideProgress,
  challenges: StageChallenges,
}) {
  declare static readonly instance: ModelGameCopyExpedition;
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelGameCopyExpedition: ModelGameCopyExpedition;
  }
}
