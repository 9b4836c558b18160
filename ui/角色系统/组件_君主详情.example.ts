import { screenExample } from '../../design/example';
import { PlayerMain } from '../../src/app/game/player/player-main';
import { prepareLord } from './example-lord';

export default screenExample(PlayerMain, { prepare: prepareLord, typical: undefined });
