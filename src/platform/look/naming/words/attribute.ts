import type { Words } from '../keywords';

/** What heroes are good at. */
export default {
  attribute: {
    else: ['upgrade', 'jade'],
    攻: ['broadsword', 'steel'],
    攻击: ['broadsword', 'steel'],
    生命: ['hearts', 'red'],
    防: ['checked-shield', 'azurite'],
    防御: ['checked-shield', 'azurite'],
    速度: ['sprint', 'gold'],
    暴击: ['saber-slash', 'red'],
  },
} satisfies Words;
