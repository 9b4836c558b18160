import type { Element, ShownOn } from '../element';
import { type ButtonOptions, button, stamp } from './buttons';

type Pages = string | readonly string[];

interface ClaimOptions {
  /** The name of the key that takes it. */
  get: string;
  /** That of the key that leads to where it is earned. Without one a grey key says that it is not reached. */
  go?: string;
  goTitle?: string;
  /** The name of the grey key, where code needs it. */
  wait?: string;
  /** The controller, and on which of its pages it is not reached, can be taken, and was taken. */
  state?: readonly [controller: string, pages: readonly [far: Pages, ready: Pages, taken?: string]];
  /** What else must be so for the keys to show. */
  on?: ShownOn;
  badge?: ButtonOptions['badge'];
  width?: number;
  /** As small as the keys of crowded rows. */
  isSmall?: boolean;
}

/** What rows usually say of their reward. */
export const claimPages = { 状态: ['不可领取', '可领取', '已领取'] } as const;

/**
 * What can be done about a reward that is reached and then taken once, in the middle of the stack around it. All
 * lists show it alike: a grey key or an azure one that leads on, a gold key, a green stamp. With one name for both
 * keys code finds a single one, which looks like what it does.
 *
 * ```ts
 * stack({ right: 16, centre: 'y', width: 158, height: 78 }, claimKeys({ go: 'btn_go', get: 'btn_get' }))
 * ```
 */
export function claimButtons(options: ClaimOptions): Element[] {
  const { get, go, goTitle = '前往', wait, badge = true, on, isSmall = false } = options;
  const [controller, [far, ready, taken]] = options.state ?? ['状态', claimPages.状态];
  const isOne = go === get;
  const { width = isSmall ? 142 : 158 } = options;
  const box = { centre: 'both', width, height: isSmall ? 64 : 78 } as const;
  const boxOn = (page: Pages) => ({ ...box, untouchable: isOne, on: { ...on, [controller]: page } });
  return [
    go ? button.second(isOne ? '' : go, goTitle, boxOn(far)) : button.off(wait ?? '', '未达成', boxOn(far)),
    button(isOne ? '' : get, '领取', { ...boxOn(ready), badge }),
    ...(isOne ? [button.ghost(get, { ...box, on: { ...on, [controller]: [far, ready].flat() } })] : []),
    ...(taken ? [stamp('已领取', { centre: 'both', on: { [controller]: taken } })] : []),
  ];
}
