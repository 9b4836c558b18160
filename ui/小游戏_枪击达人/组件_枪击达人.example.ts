import { createServices } from '#app/create-services';
import { GunMaster } from '#features/gunMaster/gun-master';
import { screenExample } from '../../design/example';

createServices();
await import('#features/gunMaster/index');

export default screenExample(GunMaster, { typical: undefined });
