/*
 * Lays out the battle formation: the field with its heroes and side slots, and below it the camp
 * filter, the hero list and the save and fight buttons. `places` drives three passes over the same
 * five positions: rings first, then heroes, and grips at the end. All three take the same entry,
 * so moving a place moves its ring, hero and grip together. Pages decide which extras show, such
 * as the reinforcement slot, the beauty slot and the fight button.
 */
import { button, field, icon, list, noYes, part, row, shape, stack, text, toggle, use } from '#design';
import { campNames } from '../公用0组件/camp-seal';
import { inset } from '../公用0组件/cell';
import { campFilter } from './camp-filter';
import { type FieldPlace, grip, heroAtPlace, ring, ringPages } from './field-place';
import { beautyHead, sideSlot } from './side-slot';
import { stratagemSlots } from './stratagem-slots';

/** Positions of the heroes: two in front, three behind them. */
const places: readonly FieldPlace[] = [
  { x: 237, y: 396, size: 0.92 },
  { x: 490, y: 396, size: 0.92 },
  { x: 123, y: 632, size: 1.2 },
  { x: 360, y: 656, size: 1.2 },
  { x: 597, y: 632, size: 1.2 },
];

/**
 * Height of the stack that holds the five places and the side slots. Their coordinates count from
 * this stack, not from the screen, so on a taller display the whole group shifts together. A new
 * height moves the centred group, and the lowest places, at `y` 656, must still fit.
 */
const fieldHeight = 740;

/**
 * Names count differently by layer: the hero parts start at 1 and the grips at 0, so index 3 gives
 * `item4` and `btn_pos3`. The reinforcement slot continues both series with `item6` and
 * `btn_pos5`, and `com_ring5` lies on the same spot to mark it as a target. `item_pet`, `item6`
 * and `img_helpLogo` start hidden and need to be revealed by code. With 战斗 on 否, `btn_save` widens
 * from 196 to 688, which is its own width plus the gap of 16 and the 476 of the absent
 * `btn_fight`.
 */
export default field(
  {
    scene: 'field/line-up',
    title: '布阵',
    pages: {
      标签栏: ['布阵', '对战布阵'],
      布阵类型: ['无', '攻城掠地', '全服boss'],
      重伤: noYes,
      阵型: campNames,
      战斗: noYes,
      援军: ['未开启', '已开启'],
      美人: ['未开启', '已开启'],
      战阵: noYes,
      天书奇策: noYes,
      智能布阵: noYes,
      跳过: ['可跳过', '不可跳过'],
    },
    tabs: [
      list('list_type', 'ui://武将/组件_武将布阵_阵容', { grow: 1, height: 104, layout: 'row', gap: 8 }),
    ],
    below: [
      stack({ height: 46 }, [
        ...campFilter({ left: 8, top: 0 }),
        button.help('btn_help', { right: 0, top: 0 }),
      ]),
      list('list_heros', 'ui://武将/组件_武将布阵_武将', {
        height: 172,
        layout: 'row',
        gap: 12,
        padding: [6, 4, 6, 4],
      }),
      row({ gap: 16 }, [
        button.second('btn_save', '保存', {
          size: 'middle',
          width: 196,
          when: { 战斗: { 否: { width: 688 } } },
        }),
        button('btn_fight', '挑战', { size: 'middle', width: 476, on: { 战斗: '是' } }),
      ]),
    ],
  },
  [
    part('bg_frame1', inset(0), []),

    row({ left: 16, top: 14, height: 54, skin: 'plate', gap: 12, padding: [0, 16, 0, 10], live: true }, [
      icon('战力', { size: 40 }),
      text.value('lb_power', '0', { size: 28 }),
    ]),
    use('com_camp', 'ui://公用0组件/公用_八卦', { left: 232, top: 13, width: 314 }),
    button.ghost('btn_camp', { left: 232, top: 13, width: 314, height: 54 }),
    button.second('btn_auto', '一键布阵', { right: 16, top: 8, width: 136 }),
    button.second('btnSmart', '智能布阵', { right: 16, top: 80, width: 136, on: { 智能布阵: '是' } }),
    row(
      {
        right: 164,
        top: 90,
        height: 40,
        skin: 'pill',
        gap: 10,
        padding: [0, 14],
        on: { 布阵类型: '攻城掠地' },
      },
      [text.onTeal('傲气'), text.value('text_num', '0', { size: 26 })],
    ),
    button.second('btn_use', '军中用度', { right: 16, top: 80, width: 136, on: { 布阵类型: '攻城掠地' } }),
    row({ right: 16, top: 154, height: 40, skin: 'pill', gap: 10, padding: [0, 14], on: { 重伤: '是' } }, [
      text.onTeal('重伤'),
      text.value('text_countdown', '00:30:00', { size: 26 }),
    ]),
    row(
      { right: 16, top: 166, height: 40, skin: 'pill', gap: 12, padding: [0, 14], on: { 跳过: '可跳过' } },
      [text.onTeal('跳过战斗'), toggle('tg')],
    ),

    stratagemSlots({ left: 16, top: 80 }),

    // Centred on taller displays.
    stack({ left: 0, right: 0, centre: 'y', height: fieldHeight }, [
      ...places.map((place, at) => ring(at, place)),
      part('com_trail', { ...inset(0), untouchable: true }, []),

      sideSlot('btn_arm', { title: '神兽', icon: '神兽', place: { left: 16, top: 236 } }, place =>
        use('item_pet', 'ui://公用0组件/公用_道具图标', { ...place, hidden: true, untouchable: true }),
      ),
      sideSlot(
        'btn_wife',
        { title: '美人', icon: '美人', place: { left: 16, top: 340 }, on: { 美人: '已开启' } },
        beautyHead,
      ),
      sideSlot(
        'btn_pos5',
        { title: '援军', icon: '武将', place: { right: 16, top: 236 }, on: { 援军: '已开启' } },
        place =>
          use('item6', 'ui://公用0组件/公用_武将头像框', { ...place, hidden: true, untouchable: true }),
      ),
      part(
        'com_ring5',
        { right: 16, top: 236, width: 80, height: 80, untouchable: true, pages: { 状态: ringPages } },
        [shape('chosen', { ...inset(0), on: { 状态: '目标' } })],
      ),
      part(
        'img_helpLogo',
        { right: 80, top: 262, width: 30, height: 30, skin: 'tag', quality: 'red', hidden: true },
        [text.badge('援', { centre: 'both' })],
      ),
      button.help('btn_help2', { right: 114, top: 254, scale: [0.8, 0.8], on: { 援军: '已开启' } }),
      part('btn_front', { as: 'button', right: 16, top: 340, width: 80, height: 94, on: { 战阵: '是' } }, [
        shape('slot', { left: 0, top: 0, width: 80, height: 80 }),
        icon('icon', '战阵', { size: 52, centre: 'x', top: 8 }),
        text.count('lb_lv', '', { right: 8, top: 4 }),
        row({ centre: 'x', bottom: 0, height: 28, skin: 'slotLabel', padding: [0, 8] }, [
          text.smallOnTeal('lb_name', '点击更换', { color: '#F8EDD3' }),
        ]),
      ]),
      ...places.map((place, at) => heroAtPlace(`item${at + 1}`, place)),
      part('com_carried', { ...inset(0), untouchable: true }, []),
      ...places.map((place, at) => grip(`btn_pos${at}`, place)),
    ]),
  ],
);
