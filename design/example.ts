import type { ParamsOf, ProxyClass } from '#framework/ui/ui-base-proxy';
import type { Component } from '#platform/ui/component';

/** Fills a component with example data, as the game would: texts, lists, controller pages. */
export type Fill = (component: Component) => void;

/**
 * Example data of a component, for pictures and tests. The file stands beside the design: `ui/示例/组件_军功榜.example.ts`
 * belongs to `ui/示例/组件_军功榜.ts`.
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
  /** Extreme data: the longest texts, the most rows, the largest numbers. */
  fullest?: Fill;
}

/** Example of a screen. It is opened by its own class, with these parameters. */
interface ScreenExample<Params> {
  typical: Params;
  fullest?: Params;
  /** Sets up the data that the screen reads from services. Runs before the screen opens. */
  prepare?: () => void;
}

export interface OpenedExample<Params = unknown> extends ScreenExample<Params> {
  screen: ProxyClass;
}

/**
 * Example that opens the real screen.
 *
 * ```ts
 * export default screenExample(Rank, { typical: { ranks: someRanks }, fullest: { ranks: manyRanks } });
 * ```
 *
 * A screen that reads services or sends requests also needs `prepare`:
 *
 * ```ts
 * const server = await InProcessServer.open({ rules: await rulesOf('mail') });
 * sendMail(server.client.player, { title: '捷报' });
 *
 * export default screenExample(Mail, { prepare: () => server.activate(), typical: undefined });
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
