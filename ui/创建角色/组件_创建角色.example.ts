/*
 * Opens the registration screen on services made for tests; it takes no parameters.
 */
import { Regist } from '#app/game/login/regist';
import { screenExample } from '#design/example';
import { createServices } from '#test/headless/create-services';

export default screenExample(Regist, { prepare: createServices, typical: undefined });
