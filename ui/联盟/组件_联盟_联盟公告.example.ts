/*
 * Shows the declaration's editor to the camp's leader, with the notice's first line.
 */
import { screenExample } from '#design/example';
import { GuildModifyDeclaration } from '#features/guild/profile/guild-modify-declaration';
import { prepareCamp } from './example-camp';

export default screenExample(GuildModifyDeclaration, {
  prepare: prepareCamp,
  typical: '同袍同泽，共守桃园！',
});
