import type { Words } from '../keywords';

/** What the festivals with a lottery take. */
export default {
  goods: {
    铁吊钩: ['pulley-hook', 'steel'],
    焰火: ['firework-rocket', 'red'],
    同心币: ['crown-coin', 'gold'],
    天灯: ['asian-lantern', 'gold'],
    嫩竹: ['bamboo', 'jade'],
  },
} satisfies Words;
