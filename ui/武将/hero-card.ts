/*
 * Wraps the shared hero card in a component of a chosen size and adds marks that controllers show
 * or hide.
 */
import { component, type Design, noneSome, noYes, part, shape, text, use } from '#design';

/** A card of one of the player's heroes. `scale` is relative to the usual size. */
export function heroCardOf(scale: number): Design {
  // Scales both the position and the element itself. With a scale of 0.5, `at(12, 42)` gives left
  // 6, top 21 and a scale of [0.5, 0.5].
  const at = (left: number, top: number) => ({
    left: left * scale,
    top: top * scale,
    scale: [scale, scale] as const,
  });
  // Both marks share this place.
  const mark = { ...at(12, 42), width: 30, height: 30, skin: 'tag' } as const;
  return component(
    { width: 164 * scale, height: 238 * scale, pages: { 出战: noYes, 红点: noneSome, 锁定: noYes } },
    [
      use('com', 'ui://公用0组件/公用_武将卡牌', { ...at(0, 0), untouchable: true }),
      part('上阵', { ...mark, quality: 'green', on: { 出战: '是' } }, [text.badge('阵', { centre: 'both' })]),
      part('羁绊', { ...mark, quality: 'purple', on: { 锁定: '是' } }, [
        text.badge('绊', { centre: 'both' }),
      ]),
      shape('badgeDot', { width: 26, height: 26, top: -7, right: -7, on: { 红点: '有' } }),
    ],
  );
}
