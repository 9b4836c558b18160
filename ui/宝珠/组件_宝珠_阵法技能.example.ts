import { JewelSkillDesc } from '#features/jewel/skill-desc';
import { screenExample } from '../../design/example';
import { prepareBeads } from './example-guard';

export default screenExample(JewelSkillDesc, {
  prepare: prepareBeads,
  typical: { formation: 1, index: 2 },
});
