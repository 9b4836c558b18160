import type { Words } from '../keywords';

/** What helps reading the sky book; the cloth of festive robes. */
export default {
  goods: {
    锦: ['rolled-cloth', 'red'],
    墨: ['quill-ink', 'azurite'],
  },
} satisfies Words;
