/*
 * Shows the leader the dialog for the vice president, looked up on module load.
 */
import { screenExample } from '#design/example';
import { GuildMemberManage } from '#features/guild/members/guild-member-manage';
import { memberOfCamp, prepareCamp } from './example-camp';

export default screenExample(GuildMemberManage, { prepare: prepareCamp, typical: memberOfCamp() });
