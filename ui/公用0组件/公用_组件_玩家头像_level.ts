/*
 * Builds a player's head of size 92 with the level switched on.
 */
import { playerHead } from './player-head';

export default playerHead(92, { hasLevel: true });
