/*
 * A player's head at size 64, with the level.
 */
import { playerHead } from '../公用0组件/player-head';

export default playerHead(64, { hasLevel: true });
