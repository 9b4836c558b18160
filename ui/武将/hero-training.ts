/*
 * Lays out the page on which a hero is trained: level and rank on top, four attributes, the
 * skills, and at the bottom the costs beside the button. The elements come back as a list, and
 * what shows is steered by the controllers 标签, 进阶, 阶数 and 满级, which nothing here declares, so the
 * component that takes in the list has to have them. Game code reaches the elements by names such
 * as `lb_level`, so a renamed element loses its link.
 */
import { bar, column, customButton, type Element, icon, list, row, shape, stack, text } from '#design';
import { inset } from '../公用0组件/cell';
import { chineseNumbers, perRank, rankPages } from './rank-pages';
import { resourceCost } from './resource-chip';

/** A mark for each rank that the hero's stars allow, golden up to his current one. */
function rankStones(): Element[] {
  // Stone `at` shows on the pages of 阶数 above `at` and is golden where 进阶 is above `at`. With 阶数
  // on 5 and 进阶 on 3, stones 0 to 4 show and 0 to 2 are golden. Dropping page 0 leaves ten stones,
  // and none shows at rank 0.
  return rankPages.slice(1).map((_page, at) =>
    shape('pipOff', {
      width: 22,
      height: 22,
      on: { 阶数: rankPages.slice(at + 1) },
      when: { 进阶: perRank(rank => ({ skin: rank > at ? ('pip' as const) : ('pipOff' as const) })) },
    }),
  );
}

/**
 * The name goes into two element names: `atk` gives `img_atk` and `lb_atk`.
 */
const attribute = (name: string, title: string): Element =>
  row({ grow: 1, height: 51, gap: 8, padding: [0, 20, 0, 16] }, [
    icon(`img_${name}`, `属性_${title}`, { size: 40 }),
    text.second(title),
    text.h2(`lb_${name}`, '0', { grow: 1, align: 'right', size: 28 }),
  ]);

/** Page for raising a hero's level and rank. */
export function heroTraining(): Element[] {
  // In the bottom row, the costs and `lb_limit` share one stack, so their pages of 满级 must not
  // overlap: 可升级 shows the costs, 需进阶 and 满级 the note. The button's 类型 has no entry for 升级, which
  // keeps the default title.
  return [
    column({ ...inset(0), gap: 12, on: { 标签: '培养' } }, [
      row({ height: 42, gap: 10 }, [
        column({ width: 216, gap: 4 }, [
          text.second('lb_level', '等级:1/20', { rich: true, height: 30, valign: 'middle' }),
          bar('bar_level', '', { height: 8, max: 1, value: 0.5 }),
        ]),
        row({ grow: 1, gap: 2, live: true }, [
          text.power('lb_caste', '一阶', {
            margin: [0, 6, 0, 0],
            when: { 进阶: perRank(rank => ({ text: `${chineseNumbers[rank]}阶` })) },
          }),
          ...rankStones(),
        ]),
        customButton('btn_nature', { height: 36, width: 130 }, [
          text.power('属性详情  >', { right: 0, centre: 'y' }),
        ]),
      ]),
      column({ skin: 'well' }, [
        row([attribute('atk', '攻击'), shape('line', { width: 1, height: 44 }), attribute('hp', '生命')]),
        shape('line', { height: 1, margin: [0, 16] }),
        row([attribute('def', '防御'), shape('line', { width: 1, height: 44 }), attribute('sp', '速度')]),
      ]),
      list('list_skill', 'ui://武将/组件_武将信息_技能', { height: 82, layout: 'row', gap: 6 }),
      row({ grow: 1, gap: 8, cross: 'end' }, [
        stack({ grow: 1, height: 92 }, [
          column({ left: 0, right: 0, bottom: 0, gap: 6, on: { 满级: '可升级' } }, [
            text.second('消耗', { size: 22, margin: [0, 0, 0, 10] }),
            row({ gap: 8 }, [
              resourceCost('img_res1', 'lb_res1', '道具_武将经验'),
              resourceCost('img_res2', 'lb_res2', '道具_铜钱'),
            ]),
          ]),
          text.second('lb_limit', '进阶后可继续升级', { centre: 'both', on: { 满级: ['需进阶', '满级'] } }),
        ]),
        stack({ width: 276, height: 92 }, [
          customButton(
            'btn_up',
            {
              skin: 'primary',
              width: 276,
              height: 92,
              badge: true,
              pages: { 类型: ['升级', '连升', '进阶'] },
            },
            [
              text.primary('title', '升级', {
                centre: 'both',
                margin: [0, 0, 4, 0],
                size: 40,
                when: { 类型: { 连升: { text: '连升五级' }, 进阶: { text: '进阶' } } },
              }),
            ],
          ),
        ]),
      ]),
    ]),
  ];
}
