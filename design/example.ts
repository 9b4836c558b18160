import type { ParamsOf, ProxyClass } from '#framework/ui/ui-base-proxy';
import type { Component } from '#platform/ui/component';

/** Fills a component as the game would: its texts, its lists, the pages it stands on. */
export type Fill = (component: Component) => void;

/**
 * What a component shows while it is designed and tested. It lies beside the design:
 * `ui/示例/组件_军功榜.example.ts` belongs to `ui/示例/组件_军功榜.ts`.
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

/** The same for a screen, which is opened by its own class: its states are what it is opened with. */
interface ScreenExample<Params> {
  typical: Params;
  fullest?: Params;
  /** Puts in place what the screen reads elsewhere, before it opens. */
  prepare?: () => void;
}

export interface OpenedExample<Params = unknown> extends ScreenExample<Params> {
  screen: ProxyClass;
}

/**
 * ```ts
 * export default screenExample(Rank, { typical: { ranks: someRanks }, fullest: { ranks: manyRanks } });
 * ```
 *
 * A screen that reads the services or asks the server needs both:
 *
 * ```ts
 * const line = await DirectLine.open({ rules: await rulesOf('mail') });
 * sendLetter(line.client.player, '捷报');
 *
 * export default screenExample(Mail, { prepare: () => line.takeOver(), typical: undefined });
 * ```
 */
export function screenExample<Screen extends ProxyClass>(
  screen: Screen,
  example: ScreenExample<ParamsOf<InstanceType<Screen>>>,
): OpenedExample {
  return { screen, ...example };
}

export function isScreenExample(example: Example | OpenedExample): example is OpenedExample {
  return 'screen' in example;
}
