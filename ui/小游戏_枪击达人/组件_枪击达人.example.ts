/*
 * Opens the crossbow game without parameters, after its services and feature module are ready.
 */
import { screenExample } from '#design/example';
import { GunMaster } from '#features/gunMaster/gun-master';
import { createServices } from '#test/headless/create-services';

createServices();
await import('#features/gunMaster/index');

export default screenExample(GunMaster, { typical: undefined });
