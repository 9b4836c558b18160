import type { Words } from '../keywords';

/** What stands in a city. */
export default {
  building: {
    else: ['pagoda', 'silk'],
    宫: ['pagoda', 'silk'],
    府: ['pagoda', 'silk'],
    阁: ['pagoda', 'silk'],
    殿: ['temple-gate', 'gold'],
    塔: ['stone-tower', 'steel'],
    城: ['castle', 'steel'],
    关: ['medieval-gate', 'wood'],
    兵营: ['barracks-tent', 'red'],
    匠: ['anvil-impact', 'steel'],
    工坊: ['anvil-impact', 'steel'],
    仓: ['granary', 'wood'],
    校场: ['archery-target', 'red'],
    墙: ['defensive-wall', 'steel'],
    市: ['shop', 'jade'],
    商城: ['shop', 'jade'],
    商店: ['shop', 'jade'],
    厩: ['stable', 'wood'],
    矿场: ['gold-mine', 'wood'],
    田: ['field', 'jade'],
  },
} satisfies Words;
