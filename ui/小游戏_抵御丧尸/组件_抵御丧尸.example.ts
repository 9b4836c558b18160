/*
 * Opens the zombie game without parameters, once services exist and its feature module has loaded.
 */
import { screenExample } from '#design/example';
import { DefendZombie } from '#features/defendZombie/defend-zombie';
import { createServices } from '#test/headless/create-services';

createServices();
await import('#features/defendZombie/index');

export default screenExample(DefendZombie, { typical: undefined });
