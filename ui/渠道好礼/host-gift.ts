/*
 * Builds the poster page for a gift: a picture with the name over its lower part, numbered steps,
 * the rewards and one button. Callers supply the texts and the picture. The 状态 page changes
 * nothing but the button at the bottom.
 */
import { button, type Design, list, picture, row, shape, stack, text } from '#design';
import { goodsCell } from '../样板/offers/goods';
import { poster } from '../样板/offers/offer-page';

const hue = 193;
/**
 * Side margins shared by the steps and the reward panel, so that their edges line up.
 */
const sheet = { left: 26, right: 26 };

/** States of the gift: not earned, claimable, claimed. */
const states = ['去完成', '可领取', '已领取'] as const;

/** Gift for using a feature of the host app. Explains the steps. */
export function hostGift(name: string, scene: string, steps: readonly string[], action: string): Design {
  // The three buttons share one place because each shows on a different page.
  const place = { size: 'big', centre: 'x', bottom: 42, width: 460, height: 108 } as const;
  // Three steps fit above the rewards: the last starts at 366 + 2 * 50 = 466 and ends at 508,
  // before the panel at 536. A fourth would end at 558 and run into it.
  return poster({ height: 890, hue, pages: { 状态: states } }, [
    picture(scene, { left: 8, top: 8, width: 664, height: 330 }),
    shape('offerDeep', { left: 10, right: 10, top: 338, bottom: 10 }),
    shape('fadeBottom', { left: 8, right: 8, top: 230, height: 110, hue }),
    text.event('name', name, { left: 30, top: 240, size: 84 }),
    ...steps.map((step, index) =>
      row({ ...sheet, top: 366 + index * 50, height: 42, gap: 14 }, [
        stack({ width: 36, height: 36, skin: 'pill' }, [
          text.onTeal('', String(index + 1), { centre: 'x', size: 24 }),
        ]),
        text.onTeal('', step, { size: 25 }),
      ]),
    ),
    stack({ ...sheet, top: 536, height: 172 }, [
      shape('offerSheet'),
      list('list_reward', goodsCell, {
        left: 12,
        right: 12,
        top: 34,
        height: 118,
        layout: 'row',
        gap: 14,
        align: 'centre',
      }),
    ]),
    button('btn_go', action, { ...place, on: { 状态: '去完成' } }),
    button('btn_get', '领取奖励', { ...place, on: { 状态: '可领取' } }),
    button.off('btn_done', '已领取', { ...place, on: { 状态: '已领取' } }),
  ]);
}
