/*
 * Exports an example of the PlayerCredits screen without any preparation.
 */
import { PlayerCredits } from '#app/game/player/player-credits';
import { screenExample } from '#design/example';

export default screenExample(PlayerCredits, { typical: undefined });
