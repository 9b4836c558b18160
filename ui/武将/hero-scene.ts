import { button, clip, column, type Element, icon, part, picture, row, shape, stack, text } from '#design';
import { campSeal } from '../公用0组件/camp-seal';
import { inside } from '../公用0组件/cell';
import { gearSlot } from './gear-slot';
import { starRow } from './star-row';

/** Where his feet stand. On a taller display there is more sky above him. */
const feet = { left: 360, bottom: 90, width: 1, height: 1 };

/** The hero on his dais with what he wears beside him. */
export function heroScene(): Element[] {
  return [
    part('anim_hero', { ...inside(0), untouchable: true }, [part('dg_pos', feet, [])]),
    picture('img_hero', '', {
      left: 210,
      bottom: 82,
      width: 300,
      height: 400,
      fit: 'contain',
      untouchable: true,
    }),
    clip('effCom', 'fx/level-up', {
      ...feet,
      width: 1,
      height: 1,
      hidden: true,
      untouchable: true,
      scale: [1.9, 1.9],
    }),

    campSeal(46, { left: 19, top: 15 }),
    row({ left: 72, top: 18, height: 40, skin: 'pill', gap: 4, padding: [0, 18, 0, 6], live: true }, [
      icon('img_job', '职业_攻击', { size: 32 }),
      text.name('lb_job', '猛将', { size: 22 }),
    ]),
    starRow('com_star', 34, { centre: 'x', top: 21, width: 360 }),
    stack({ right: 73, top: 15, width: 46, height: 46 }, [
      smallKey('btn_lock', 'padlock-open silk', { 锁定: '否' }),
      smallKey('btn_unlock', 'padlock gold', { 锁定: '是' }),
    ]),
    smallKey('btn_setting', 'cog silk', undefined, { right: 17, top: 15 }),

    gearSlot('equip_1', '装备_剑', { left: 20, top: 84 }),
    gearSlot('equip_3', '装备_甲', { left: 20, top: 184 }),
    gearSlot('rune_1', '天命', { left: 20, top: 284 }),
    button.round('btn_one_equip', '一键穿戴', { left: 31, top: 394 }),
    gearSlot('equip_2', '装备_盔', { right: 20, top: 84 }),
    gearSlot('equip_4', 'ring gold', { right: 20, top: 184 }),
    gearSlot('rune_2', '天命', { right: 20, top: 284 }),
    button.round('btn_skin', '皮肤', { right: 31, top: 394, badge: true }),

    button.previous('btn_left', { left: 136, bottom: 250 }),
    button.next('btn_right', { right: 136, bottom: 250 }),
    row({ skin: 'plate', centre: 'x', bottom: 10, height: 48, gap: 8, padding: [0, 16, 0, 10], live: true }, [
      icon('战力', { size: 40 }),
      text.value('lb_power', '0', { size: 32 }),
      text.good('lb_power_add', '+1,280', { hidden: true }),
    ]),
    moreKeys(),
  ];
}

function smallKey(
  name: string,
  sign: string,
  on?: Record<string, string>,
  place: object = inside(0),
): Element {
  return part(name, { as: 'button', width: 46, height: 46, ...place, on }, [
    shape('roundKey', inside(0)),
    icon(sign, { size: 28, centre: 'both' }),
  ]);
}

/** What is seldom needed folds out below the gear. Not every hero has a use for each key. */
function moreKeys(): Element {
  return stack({ ...inside(0), on: { 设置显示: '展开' } }, [
    button.ghost('btn_fold', { ...inside(0), picks: ['设置显示', '收起'] }),
    column({ right: 17, top: 72, width: 400, skin: 'tealPanel', padding: [16, 14], gap: 14 }, [
      row({ height: 94, gap: 10, main: 'centre', live: true }, [
        button.round('btn_rank', '排行', { icon: 'trophy gold' }),
        button.round('btn_discuss', '评论', { icon: 'conversation silk' }),
        button.round('btn_share', '分享', { icon: 'share silk' }),
        button.round('btn_say', '语音', { icon: 'speaker silk' }),
      ]),
      row({ height: 94, gap: 10, main: 'centre', live: true }, [
        button.round('btn_qh', '转阵营', { icon: 'cycle azurite' }),
        button.round('btn_goto_up_star', '升星厅', { icon: 'star-cycle gold' }),
        button.round('btn_reset', '重置', { icon: 'return-arrow red' }),
        button.round('btn_tanlent', '天赋', { icon: 'brain violet', badge: true }),
        button.round('btn_awake', '觉醒', { icon: 'sun gold' }),
      ]),
    ]),
  ]);
}
