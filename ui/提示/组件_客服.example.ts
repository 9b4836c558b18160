/*
 * Shows CustomerService for the veteran player. An SDK is created on each preparation, after the
 * player is set up.
 */
import { DI } from '#app/controller/di';
import { CustomerService } from '#app/game/tip/customer-service';
import { screenExample } from '#design/example';
import { prepareVeteran } from '../武将/example-player';

export default screenExample(CustomerService, {
  prepare() {
    prepareVeteran();
    DI.SDKMgr.createSDK('OstraSDK');
  },
  typical: undefined,
});
