import type { Words } from '../keywords';

/** What the festivals bring. */
export default {
  goods: {
    面粉: ['flour', 'silk'],
    韭菜: ['leek', 'jade'],
    饺子: ['dumpling', 'silk'],
    纸鸢: ['kite', 'red'],
    糯米: ['bowl-of-rice', 'silk'],
    艾草: ['herbs-bundle', 'jade'],
    青团: ['dumpling-bao', 'jade'],
    匠心锤: ['flat-hammer', 'steel'],
    白面: ['powder-bag', 'silk'],
    鲜肉: ['steak', 'red'],
    肉包: ['dumpling-bao', 'silk'],
  },
} satisfies Words;
