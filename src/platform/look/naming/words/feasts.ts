import type { Words } from '../keywords';

/** What the festivals with a lottery take. */
export default {
  goods: {
    焰火: ['firework-rocket', 'red'],
  },
} satisfies Words;
