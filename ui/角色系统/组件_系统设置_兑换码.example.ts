/*
 * Exports an example of the PlayerGifts screen without any preparation.
 */
import { PlayerGifts } from '#app/game/player/player-gifts';
import { screenExample } from '#design/example';

export default screenExample(PlayerGifts, { typical: undefined });
