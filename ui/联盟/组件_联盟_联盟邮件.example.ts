/*
 * Shows the dialog for writing guild mail to the camp's leader.
 */
import { screenExample } from '#design/example';
import { GuildSendMail } from '#features/guild/profile/guild-send-mail';
import { prepareCamp } from './example-camp';

export default screenExample(GuildSendMail, { prepare: prepareCamp, typical: undefined });
