import type { Words } from '../keywords';

/** What heroes wear on their breast. */
export default {
  goods: {
    虎贲徽章: ['tiger-head', 'gold'],
    铁壁徽章: ['griffin-shield', 'steel'],
    疾风徽章: ['winged-emblem', 'jade'],
    破军徽章: ['swords-emblem', 'red'],
    回春徽章: ['heart-wings', 'jade'],
    烈火徽章: ['fire-shield', 'red'],
    寒冰徽章: ['ice-shield', 'azurite'],
  },
} satisfies Words;
