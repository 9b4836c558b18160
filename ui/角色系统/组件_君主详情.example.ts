import { PlayerMain } from '#app/game/player/player-main';
import { screenExample } from '#design/example';
import { prepareLord } from './example-lord';

export default screenExample(PlayerMain, { prepare: prepareLord, typical: undefined });
