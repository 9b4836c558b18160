/*
 * Exports an example of the PlayerPropose screen without any preparation.
 */
import { PlayerPropose } from '#app/game/player/player-propose';
import { screenExample } from '#design/example';

export default screenExample(PlayerPropose, { typical: undefined });
