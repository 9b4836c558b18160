import { type Element, icon, noneSome, noYes, part, row, shape, text } from '#design';

interface HomeButton {
  name: string;
  title: string;
  picture: string;
  /** Label while the button is locked. `{lv}` stands for the level that unlocks it. */
  lock?: string;
  /** Further elements on the button. */
  more?: readonly Element[];
}

const selected = { 选中: '1' };
const locked = { 开启: '0' };

const pages = {
  选中: ['0', '1'],
  出征: noYes,
  开启: ['0', '1'],
  红点: noneSome,
  新的: noYes,
  引导手指: noneSome,
};

/** A button in the footer of the home view. */
export function homeButton({ name, title, picture, lock, more = [] }: HomeButton): Element {
  return part(name, { as: 'button', grow: 1, self: 'stretch', pages }, [
    ...[selected, { 出征: '是' }].map(on =>
      shape('homeTabOn', { width: 98, height: 140, centre: 'x', bottom: 0, on }),
    ),
    icon('icon', picture, {
      size: 58,
      centre: 'x',
      top: 14,
      when: lock === undefined ? undefined : { 开启: { 0: { grayed: true } } },
    }),
    text.name('title', title, { centre: 'x', bottom: 9, size: 24 }),
    lock !== undefined &&
      row(
        { skin: 'pill', centre: 'x', top: 30, height: 30, padding: [0, 8], gap: 2, live: true, on: locked },
        [icon('锁', { size: 20 }), lock !== '' && text.count('lb_tips', lock, { size: 18 })],
      ),
    shape('badgeDot', { width: 26, height: 26, right: 12, top: 8, on: { 红点: '有' } }),
    ...more,
  ]);
}
