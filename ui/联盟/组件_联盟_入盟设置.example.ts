/*
 * Shows the settings for joining the guild to the camp's leader.
 */
import { screenExample } from '#design/example';
import { GuildJoinSetting } from '#features/guild/members/guild-join-setting';
import { prepareCamp } from './example-camp';

export default screenExample(GuildJoinSetting, { prepare: prepareCamp, typical: undefined });
