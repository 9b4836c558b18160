import { createServices } from '#app/create-services';
import { screenExample } from '#design/example';
import { GunMaster } from '#features/gunMaster/gun-master';

createServices();
await import('#features/gunMaster/index');

export default screenExample(GunMaster, { typical: undefined });
