/*
 * Shows the guild war's closed screen after prepareChests, with true as typical input.
 */
import { screenExample } from '#design/example';
import { GuildWarMainClose } from '#features/guild/war/guild-war-main-close';
import { prepareChests } from './example-war';

export default screenExample(GuildWarMainClose, { prepare: prepareChests, typical: true });
