import { button, part, row, text } from '#design';
import { compareList } from '../样板/gear/compare';
import { costChip, sectionTitle } from '../样板/gear/cost';
import { exchange } from '../样板/gear/exchange';
import { gearDialog, tabList } from '../样板/gear/gear-dialog';

const recast = { 类型: '重铸' };

/** Dialog for adding a star to a red piece, or for changing a full one to another suit. */
export default gearDialog(
  text.title('title', '装备进阶', { centre: 'both', when: { 类型: { 重铸: { text: '装备重铸' } } } }),
  { theme: 'workshop', pages: { 类型: ['进阶', '重铸'], 套装: ['无', '有'] }, gap: 14, live: true },
  [
    tabList('list_suit', { on: recast }),
    exchange({ title: '当前' }, { title: '提升后' }),
    compareList('list_next', 102, { hug: true }),
    part('组件_套装属性', { height: 160, on: { 套装: '有' } }, [
      text.value('文本_套装名', '苍龙套装（1/4）', { left: 2, top: 0, size: 25 }),
      text.onTeal('文本_效果', '(2件)攻击提升6%\n(3件)速度提升8%\n(4件)攻击再提升12%', {
        left: 2,
        right: 2,
        top: 40,
        height: 118,
        fit: 'wrap',
        size: 23,
      }),
    ]),
    sectionTitle('消耗'),
    row({ gap: 14 }, [
      costChip('icon1', '文本_消耗1', '道具_淬火石', '12/20', { grow: 1 }),
      costChip('icon2', '文本_消耗2', '道具_铜钱', '30万/20万', { grow: 1 }),
    ]),
    button('btn_grade', '进阶', { size: 'middle', self: 'centre', width: 320, on: { 类型: '进阶' } }),
    button('btn_recast', '重铸', { size: 'middle', self: 'centre', width: 320, on: recast }),
  ],
);
