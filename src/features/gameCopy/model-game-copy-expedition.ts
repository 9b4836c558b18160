import { modelOf } from '#app/base/model-of';
import { ShopRequests } from './shop-requests';

/** Deals with the server's shops. */
export class ModelGameCopyExpedition extends modelOf({ shops: ShopRequests }) {
  static override __cname = 'ModelGameCopyExpedition';
  declare static readonly instance: ModelGameCopyExpedition;
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelGameCopyExpedition: ModelGameCopyExpedition;
  }
}
