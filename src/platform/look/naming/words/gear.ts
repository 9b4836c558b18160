import type { Words } from '../keywords';

/** What heroes wear. */
export default {
  gear: {
    else: ['battle-gear', 'steel'],
    剑: ['relic-blade', 'steel'],
    刃: ['relic-blade', 'steel'],
    神兵: ['relic-blade', 'gold'],
    刀: ['glaive', 'steel'],
    枪: ['spear-hook', 'steel'],
    斧: ['sharp-axe', 'steel'],
    弓: ['high-shot', 'wood'],
    印: ['wax-seal', 'red'],
    甲: ['lamellar', 'gold'],
    宝物: ['lamellar', 'gold'],
    带: ['belt-armor', 'wood'],
    佩: ['gem-pendant', 'jade'],
    镯: ['bracers', 'gold'],
    马: ['horse-head', 'wood'],
    战马: ['horse-head', 'wood'],
  },
} satisfies Words;
