/*
 * Exports an example of the PlayerGameSetting screen, which prepareLord sets up beforehand.
 */
import { PlayerGameSetting } from '#app/game/player/player-game-setting';
import { screenExample } from '#design/example';
import { prepareLord } from './example-lord';

export default screenExample(PlayerGameSetting, { prepare: prepareLord, typical: undefined });
