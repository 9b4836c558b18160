import { createServices } from '#app/create-services';
import { screenExample } from '#design/example';
import { DefendZombie } from '#features/defendZombie/defend-zombie';

createServices();
await import('#features/defendZombie/index');

export default screenExample(DefendZombie, { typical: undefined });
