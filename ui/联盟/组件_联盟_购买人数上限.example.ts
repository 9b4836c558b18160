/*
 * Shows the purchase of more member places, with 1 as typical input.
 */
import { screenExample } from '#design/example';
import { GuildExpandMemCount } from '#features/guild/members/guild-expand-mem-count';
import { prepareCamp } from './example-camp';

export default screenExample(GuildExpandMemCount, { prepare: prepareCamp, typical: 1 });
