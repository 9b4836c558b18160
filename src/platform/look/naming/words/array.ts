import type { Words } from '../keywords';

/** The arrays in which armies stand, and what teaches them. */
export default {
  feature: {
    方圆阵: ['star-formation', 'silk'],
    天覆阵: ['yin-yang', 'silk'],
    地载阵: ['checked-shield', 'azurite'],
    风扬阵: ['whirlwind', 'jade'],
    云垂阵: ['wave-crest', 'azurite'],
    龙飞阵: ['dragon-head', 'gold'],
    虎翼阵: ['tiger', 'gold'],
    鸟翔阵: ['feather', 'silk'],
    蛇蟠阵: ['snake', 'jade'],
  },
} satisfies Words;
