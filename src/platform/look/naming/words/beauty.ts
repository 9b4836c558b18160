import type { Words } from '../keywords';

/** What beauties do in battle. */
export default {
  skill: {
    曲误: ['lyre', 'gold'],
    胡笳: ['hunting-horn', 'silk'],
    劝慰: ['hearts', 'red'],
    琵琶: ['lyre', 'silk'],
    惊鸿: ['feather', 'silk'],
    银枪: ['spears', 'steel'],
  },
} satisfies Words;
