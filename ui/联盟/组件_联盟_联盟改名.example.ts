/*
 * Shows the dialog for renaming the guild to the camp's leader.
 */
import { screenExample } from '#design/example';
import { GuildModifyName } from '#features/guild/profile/guild-modify-name';
import { prepareCamp } from './example-camp';

export default screenExample(GuildModifyName, { prepare: prepareCamp, typical: undefined });
