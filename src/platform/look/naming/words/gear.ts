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
    矛: ['barbed-spear', 'steel'],
    戟: ['halberd', 'steel'],
    斧: ['sharp-axe', 'steel'],
    弓: ['high-shot', 'wood'],
    扇: ['feather', 'silk'],
    盔: ['light-helm', 'steel'],
    印: ['wax-seal', 'red'],
    甲: ['lamellar', 'gold'],
    宝物: ['lamellar', 'gold'],
    铠: ['lamellar', 'gold'],
    靴: ['boots', 'wood'],
    带: ['belt-armor', 'wood'],
    佩: ['gem-pendant', 'jade'],
    项链: ['gem-pendant', 'jade'],
    镯: ['bracers', 'gold'],
    戒: ['diamond-ring', 'gold'],
    琴: ['lyre', 'wood'],
    马: ['horse-head', 'wood'],
    战马: ['horse-head', 'wood'],
    马鞍: ['saddle', 'wood'],
  },
} satisfies Words;
