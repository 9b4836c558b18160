import { modelOf } from '#app/base/model-of';
import { ShopRequests } from './shop-requests';
import { RideProgress } from './solo-ride/ride-progress';
import { RideSupport } from './solo-ride/ride-support';
import { StageChallenges } from './stage-challenges';

/**
 * Client state and requests of the solo ride, including lent heroes. Other features use it, too, for shops and for
 * battles that can be skipped.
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
