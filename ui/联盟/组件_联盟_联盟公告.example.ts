import { GuildModifyDeclaration } from '#features/guild/profile/guild-modify-declaration';
import { screenExample } from '../../design/example';
import { prepareCamp } from './example-camp';

export default screenExample(GuildModifyDeclaration, {
  prepare: prepareCamp,
  typical: '同袍同泽，共守桃园！',
});
