import { modelOf } from '#app/base/model-of';
import { RideSupport } from './friend-support/ride-support';
import { ShopRequests } from './shop-requests';

/** Deals with the server's shops, and with heroes whom friends lend each other for the solo ride. */
export class ModelGameCopyExpedition extends modelOf({ shops: ShopRequests, support: RideSupport }) {
  static override __cname = 'ModelGameCopyExpedition';
  declare static readonly instance: ModelGameCopyExpedition;
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelGameCopyExpedition: ModelGameCopyExpedition;
  }
}
