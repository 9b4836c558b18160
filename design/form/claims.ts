import type { Element, ShownOn } from '../element';
import { type ButtonOptions, button, stamp } from './buttons';

type Pages = string | readonly string[];

interface ClaimOptions {
  /** Name of the claim button. */
  get: string;
  /** Name of the button that leads to the task while the reward isn't reached. Without it a grey 未达成 shows. */
  go?: string;
  goTitle?: string;
  /** Name of the grey 未达成 button. Only needed if code uses it. */
  wait?: string;
  /** Controller, and its pages for unreached, claimable and claimed rewards. Default: {@link claimPages}. */
  state?: readonly [controller: string, pages: readonly [far: Pages, ready: Pages, taken?: string]];
  /** Further conditions for the buttons to show. */
  on?: ShownOn;
  badge?: ButtonOptions['badge'];
  width?: number;
  /** Uses the small size, for crowded rows. */
  isSmall?: boolean;
}

/** Usual controller of a row with a reward. */
export const claimPages = { 状态: ['不可领取', '可领取', '已领取'] } as const;

/**
 * Buttons of a reward, centred in the stack around them: 未达成 or 前往 until it is reached, then 领取, then the stamp 已领取. If
 * `go` and `get` are the same name, code finds one button for both.
 *
 * ```ts
 * stack({ right: 16, centre: 'y', width: 158, height: 78 }, claimButtons({ go: 'btn_go', get: 'btn_get' }))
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
