import { screenExample } from '../../design/example';
import { PlayerGameSetting } from '../../src/app/game/player/player-game-setting';
import { prepareLord } from './example-lord';

export default screenExample(PlayerGameSetting, { prepare: prepareLord, typical: undefined });
