import { createServices } from '#app/create-services';
import { ZombieGame } from '#features/zombieGame/zombie-game';
import { screenExample } from '../../design/example';

createServices();
await import('#features/zombieGame/index');

export default screenExample(ZombieGame, { typical: undefined });
