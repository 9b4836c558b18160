/*
 * Writes an account and a password to storage before the login dialog opens.
 */
import { LoginAccount } from '#app/game/login/login-account';
import { screenExample } from '#design/example';
import { storage } from '#platform/host/storage';

export default screenExample(LoginAccount, {
  typical: undefined,
  prepare: () => {
    storage.write('defaultAccount', '青衫客2027');
    storage.write('defaultPassword', 'long enough');
  },
});
