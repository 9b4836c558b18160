/*
 * A table of clothes for heroes under a combined name. Every entry sets cloth, plume, trim and
 * torso, and some add a cloak, metal or hat.
 */
import type { HeroLook } from './hero-look';

/**
 * Limited to clothing, so an entry that tries to change a face, beard or weapon does not compile.
 */
type Robe = Partial<
  Pick<HeroLook, 'cloth' | 'cloak' | 'plume' | 'metal' | 'trim' | 'cape' | 'torso' | 'hat'>
>;

/**
 * Without `as const` these would have the type `string` instead of their literal values.
 */
const [silver, jade, gold] = ['silver', 'jade', 'gold'] as const;

/** Other clothes of heroes, by the combined name: 银鳞赵云. Each also has a large drawing. */
export const robes: Readonly<Record<string, Robe | undefined>> = {
  银鳞赵云: {
    cloth: '#4C86C0',
    cloak: '#DCE8F2',
    plume: '#F1EEE6',
    metal: silver,
    trim: silver,
    torso: 'scale',
  },
  龙胆赵云: {
    cloth: '#C8302A',
    plume: '#C8302A',
    metal: silver,
    trim: gold,
    torso: 'scale',
    hat: 'horns',
  },
  红妆貂蝉: { cloth: '#C8242C', plume: '#E9A63C', trim: gold, torso: 'lady-robe' },
  月华貂蝉: { cloth: '#6E9FD0', cloak: '#B9D6F2', plume: '#F1EEE6', trim: silver, torso: 'lady-robe' },
  玄冥吕布: { cloth: '#2B4560', plume: '#5FB0D4', metal: 'iron', trim: silver, torso: 'beast' },
  赤心关羽: { cloth: '#C23124', plume: '#C23124', metal: gold, trim: gold, torso: 'scale' },
  观星诸葛亮: { cloth: '#3A3D86', plume: '#5FA8D8', trim: silver, torso: 'robe' },
  凌波甄宓: { cloth: '#2F9A84', cloak: '#BFEADF', plume: '#F1EEE6', trim: gold, torso: 'lady-robe' },
  青羽孙尚香: { cloth: '#1F8E8A', plume: '#3FA868', metal: jade, trim: gold, torso: 'lady-armour' },
  江左周瑜: {
    cloth: '#3F78B0',
    cloak: '#F2F7FA',
    plume: '#3F8CC8',
    metal: silver,
    trim: silver,
    torso: 'mirror',
  },
};
