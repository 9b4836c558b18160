import { screenExample } from '../../design/example';
import { DI } from '../../src/app/controller/di';
import { createServices } from '../../src/app/create-services';
import { CustomerService } from '../../src/app/game/tip/customer-service';

export default screenExample(CustomerService, {
  prepare() {
    createServices();
    DI.SDKMgr.createSDK('OstraSDK');
  },
  typical: undefined,
});
