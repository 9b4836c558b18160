import { screenExample } from '../../design/example';
import { DI } from '../../src/app/controller/di';
import { CustomerService } from '../../src/app/game/tip/customer-service';
import { prepareVeteran } from '../武将/example-player';

export default screenExample(CustomerService, {
  prepare() {
    prepareVeteran();
    DI.SDKMgr.createSDK('OstraSDK');
  },
  typical: undefined,
});
