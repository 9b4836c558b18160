import type { Example } from '../../design/example';

export default {
  typical: row => {
    row.setSelectedPage('button', 'down');
    row.setSelectedPage('品质', '紫');
  },
} satisfies Example;
