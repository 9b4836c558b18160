import type { Words } from '../keywords';

/** What is read in the sky book, and what helps reading; the cloth of festive robes. */
export default {
  goods: {
    锦: ['rolled-cloth', 'red'],
    墨: ['quill-ink', 'azurite'],
  },
  skill: {
    火烧连营: ['burning-forest', 'red'],
    空城计: ['defensive-wall', 'silk'],
    水淹七军: ['big-wave', 'azurite'],
    草船借箭: ['chained-arrow-heads', 'wood'],
    暗度陈仓: ['mountain-road', 'jade'],
    反间计: ['drama-masks', 'violet'],
    擂鼓助威: ['drum', 'red'],
    以逸待劳: ['teapot', 'jade'],
    连环计: ['crossed-chains', 'steel'],
    借东风: ['whirlwind', 'gold'],
    苦肉计: ['heart-drop', 'red'],
    滚木擂石: ['falling-rocks', 'wood'],
  },
} satisfies Words;
