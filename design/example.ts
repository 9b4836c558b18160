import type { Component } from '../src/platform/ui/component';

/** Fills a component as the game would: its texts, its lists, the pages it stands on. */
export type Fill = (component: Component) => void;

/**
 * What a screen shows while it is designed and tested. It lies beside the design:
 * `ui/军功/组件_行.example.ts` belongs to `ui/军功/组件_行.ts`.
 *
 * ```ts
 * export default {
 *   typical: row => (row.tm('text_name').text = '拔山客'),
 *   fullest: row => (row.tm('text_name').text = '一个有十二个字的玩家名字'),
 * } satisfies Example;
 * ```
 */
export interface Example {
  typical: Fill;
  /** The longest texts, the most rows, the largest numbers. */
  fullest?: Fill;
}
