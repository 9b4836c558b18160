import { createServices } from '#app/create-services';
import { DefendZombie } from '#features/defendZombie/defend-zombie';
import { screenExample } from '../../design/example';

createServices();
await import('#features/defendZombie/index');

export default screenExample(DefendZombie, { typical: undefined });
