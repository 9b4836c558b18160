import type { Words } from '../keywords';

/** What the hall of souls and the terrace of the bronze sparrow take and give. */
export default {
  goods: {
    招魂幡: ['tattered-banner', 'violet'],
    魂玉: ['crystal-cluster', 'violet'],
    铜雀令: ['sparrow', 'gold'],
    铜雀币: ['token', 'wood'],
    翡翠佩: ['gem-pendant', 'jade'],
  },
} satisfies Words;
