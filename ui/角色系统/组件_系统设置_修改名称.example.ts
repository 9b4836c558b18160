import { screenExample } from '../../design/example';
import { PlayerEditName } from '../../src/app/game/player/player-edit-name';
import { prepareLord } from './example-lord';

export default screenExample(PlayerEditName, { prepare: prepareLord, typical: undefined });
