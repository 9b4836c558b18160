import { screenExample } from '../../design/example';
import { PlayerCredits } from '../../src/app/game/player/player-credits';

export default screenExample(PlayerCredits, { typical: undefined });
