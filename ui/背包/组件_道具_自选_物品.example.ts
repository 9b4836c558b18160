import type { Example } from '#design/example';

export default {
  typical: row => row.setSelectedPage('button', 'down'),
} satisfies Example;
