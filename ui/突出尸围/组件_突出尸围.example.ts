import { createServices } from '#app/create-services';
import { screenExample } from '#design/example';
import { ZombieGame } from '#features/zombieGame/zombie-game';

createServices();
await import('#features/zombieGame/index');

export default screenExample(ZombieGame, { typical: undefined });
