import { component, type Design, type Element, noYes, shape, text, use } from '#design';
import { qualities as colours, type Quality } from '#platform/look/colours';
import { inset, perQuality, qualityPages, side } from './cell';

/** Kinds of goods. The cell itself shows items; for other kinds code replaces it. */
const kinds = ['item', 'hero', 'equip', 'fuJiang', 'skybook', 'jewel', 'battlehorse', 'immortals'];

const pages = { 空道具: noYes, type: kinds, 已领取: noYes };

/** A cell for any goods, with the looks for an empty slot and for claimed goods. */
const parts = (place: object): Element[] => [
  use('com_item', 'ui://公用0组件/公用_道具图标', { ...place, on: { type: 'item', 空道具: '否' } }),
  shape('slot', { ...place, on: { 空道具: '是' } }),
  shape('taken', { ...place, untouchable: true, on: { 已领取: '是' } }),
];

export function anyGoods(): Design {
  return component({ width: side, height: side, pages }, parts(inset(0)));
}

/** A cell for rewards, highlighted while they are claimable. */
export function waitingGoods(): Design {
  return component(
    { width: side, height: side, pages: { ...pages, 状态: ['不可领取', '可领取', '已领取'] } },
    [shape('chosen', { ...inset(0), on: { 状态: '可领取' } }), ...parts(inset(0))],
  );
}

/** A cell with the name below, in the colour of its quality. */
export function namedGoods(nameColour: (quality: Quality) => string): Design {
  const place = { width: side, height: side, centre: 'x', top: 0 };
  return component({ width: 124, height: 140, pages: { ...pages, 品质: qualityPages } }, [
    ...parts(place),
    text.strong('text_name', '', {
      left: 0,
      right: 0,
      top: side + 4,
      height: 32,
      align: 'centre',
      size: 24,
      when: perQuality(quality => ({ color: nameColour(quality) })),
    }),
  ]);
}

export const onSilk = (quality: Quality): string => colours[quality].name;
export const onTeal = (quality: Quality): string => colours[quality].nameOnTeal;
