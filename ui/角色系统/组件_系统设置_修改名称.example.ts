/*
 * Exports an example of the PlayerEditName screen, which prepareLord sets up beforehand.
 */
import { PlayerEditName } from '#app/game/player/player-edit-name';
import { screenExample } from '#design/example';
import { prepareLord } from './example-lord';

export default screenExample(PlayerEditName, { prepare: prepareLord, typical: undefined });
