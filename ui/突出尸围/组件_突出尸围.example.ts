/*
 * Shows the zombie game after the services are created and its feature index is loaded.
 */
import { screenExample } from '#design/example';
import { ZombieGame } from '#features/zombieGame/zombie-game';
import { createServices } from '#test/headless/create-services';

createServices();
await import('#features/zombieGame/index');

export default screenExample(ZombieGame, { typical: undefined });
