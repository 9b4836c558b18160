import type { Words } from '../keywords';

/** What the smithy takes and gives, and what heroes learn there and as they rise. */
export default {
  skill: {
    锋锐: ['bloody-sword', 'steel'],
    固本: ['heart-armor', 'red'],
    坚壁: ['brick-wall', 'silk'],
    疾行: ['running-ninja', 'jade'],
    破军: ['broken-shield', 'gold'],
    铁骨: ['layered-armor', 'steel'],
    重甲: ['chest-armor', 'steel'],
    浴血: ['droplets', 'red'],
    洞察: ['all-seeing-eye', 'gold'],
    祥瑞护佑: ['crane', 'jade'],
    勇冠三军: ['laurel-crown', 'gold'],
    体魄过人: ['muscle-up', 'red'],
    铜筋铁骨: ['metal-scales', 'steel'],
    先发制人: ['fast-arrow', 'jade'],
    料敌机先: ['brain', 'violet'],
    心如磐石: ['heart-tower', 'azurite'],
    万夫莫敌: ['swords-power', 'gold'],
    百折不挠: ['bamboo', 'jade'],
    星命觉醒: ['star-swirl', 'gold'],
    攻心为上: ['heart-key', 'violet'],
  },
} satisfies Words;
