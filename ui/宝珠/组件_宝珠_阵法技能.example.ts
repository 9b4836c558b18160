/*
 * Opens the skill description for formation 1 and index 2, with the bead player active.
 */
import { screenExample } from '#design/example';
import { JewelSkillDesc } from '#features/jewel/guard/skill-desc';
import { prepareBeads } from './example-guard';

export default screenExample(JewelSkillDesc, {
  prepare: prepareBeads,
  typical: { formation: 1, index: 2 },
});
