import type { Words } from '../keywords';

/** What is found in the valley of Xuzhou. */
export default {
  goods: {
    金疮药: ['potion-ball', 'red'],
    毒药: ['poison-bottle', 'violet'],
    商人信物: ['camel', 'gold'],
  },
} satisfies Words;
