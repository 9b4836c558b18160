import { screenExample } from '../../design/example';
import { LoginAccount } from '../../src/app/game/login/login-account';
import { storage } from '../../src/platform/host/storage';

export default screenExample(LoginAccount, {
  typical: undefined,
  prepare: () => {
    storage.write('defaultAccount', '青衫客2027');
    storage.write('defaultPassword', 'long enough');
  },
});
