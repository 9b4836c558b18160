import type { Words } from '../keywords';

/** What the gem mine yields. */
export default {
  goods: {
    宝石币: ['crystal-shine', 'violet'],
    宝石匣: ['open-treasure-chest', 'violet'],
    宝石精华: ['powder-bag', 'violet'],
  },
} satisfies Words;
